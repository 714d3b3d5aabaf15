import { defineSceneState, type World } from '../../world/world';
import { ZelmoApiError } from './zelmoApiError';

const codeLifetimeMs = 5 * 60_000;
const maxAttempts = 3;

interface PendingOperation {
  code: string;
  expiresAt: number;
  attempts: number;
  run: () => object;
}

/** Operations that require an SMS code. Only one operation of each kind can be pending. */
class SmsConfirmations {
  private readonly messages: { time: string; text: string; code: string }[] = [];
  private readonly operations = new Map<string, PendingOperation>();

  constructor(private readonly world: World) {}

  /** Returns the text messages, newest first, and whether their codes are still valid. */
  list() {
    const now = this.world.clock.now();
    const isWaiting = (code: string) =>
      [...this.operations.values()].some((operation) => operation.code === code && now < operation.expiresAt);
    return this.messages.toReversed().map((message) => ({ ...message, isWaiting: isWaiting(message.code) }));
  }

  /** Stores the operation and sends a new code. Invalidates the previous code for the same kind of operation. */
  requestConfirmation(kind: string, text: string, run: () => object) {
    const code = String(Math.floor(this.world.random(`sms ${this.messages.length}`)() * 1e6)).padStart(6, '0');
    const now = this.world.clock.now();
    this.operations.set(kind, { code, expiresAt: now + codeLifetimeMs, attempts: 0, run });
    this.messages.push({ time: new Date(now).toISOString(), text, code });
    return { status: 'sms_sent' };
  }

  confirm(kind: string, code: unknown) {
    const operation = this.operations.get(kind);
    if (!operation || this.world.clock.now() >= operation.expiresAt)
      throw new ZelmoApiError('commit_sms', 'The code has expired. Please request a new one.');
    operation.attempts++;
    if (operation.attempts >= maxAttempts || operation.code === code) this.operations.delete(kind);
    if (operation.code !== code) throw new ZelmoApiError('commit_sms', 'This code is incorrect.');
    return operation.run();
  }
}

export const getSmsConfirmations = defineSceneState((world) => new SmsConfirmations(world));
