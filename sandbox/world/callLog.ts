import { matchesPathPattern } from './faults';

/** What arrived, as GET /control/calls tells it. */
export interface RecordedCall {
  at: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  body?: unknown;
  /** Missing while no answer has gone out. */
  status?: number;
  /** For streams and sockets: whether the line still stands. */
  open?: boolean;
}

const secretFieldPattern = /token|nonce|password|secret|verifier|commit_sms|^code$|^authorization$/i;
const secretTextPattern = /sbx_[\w-]+|eyJ[\w-]+\.[\w-]+\.[\w-]*/g;
const accountNumberFieldPattern = /^(account_number|bank_account|card_number|iban|clabe|cvv)$/i;
/** An IBAN or a card's number, wherever it stands. */
const accountNumberPattern = /\b([A-Z]{2}\d{2}[A-Z0-9]{11,30}|\d{15,19})\b/g;
const maxCalls = 5000;

const maskNumber = (number: string) => `…${number.slice(-4)}`;

/** A bank account's number goes by the same name as a bank's, and only its kind tells them apart. */
const isAccountNumberField = (record: Record<string, unknown>, name: string) =>
  accountNumberFieldPattern.test(name) ||
  (name === 'identifier' && /^(account_number|iban|clabe)$/.test(String(record.identifier_type)));

function redactText(record: Record<string, unknown>, name: string, text: string) {
  if (secretFieldPattern.test(name)) return '…';
  // A file: a statement or a picture of a card.
  if (name === 'data') return `${text.length} characters`;
  if (isAccountNumberField(record, name)) return maskNumber(text);
  return text.replace(secretTextPattern, '…').replace(accountNumberPattern, maskNumber);
}

/** A copy without tokens, passwords and files, and with no more of a card's or bank account's number than its end. */
function redactSecrets<Value>(value: Value): Value {
  if (value === undefined) return value;
  return JSON.parse(
    JSON.stringify(value, function clean(this: Record<string, unknown>, name: string, inner: unknown) {
      return typeof inner === 'string' ? redactText(this, name, inner) : inner;
    }),
  );
}

/** The calls of the running scene, the oldest first. */
export class CallLog {
  private calls: RecordedCall[] = [];

  add(call: RecordedCall): RecordedCall {
    const kept = { ...call, path: redactSecrets(call.path), query: redactSecrets(call.query) };
    this.calls.push(kept);
    if (this.calls.length > maxCalls) this.calls.shift();
    return kept;
  }

  setBody(call: RecordedCall, body: unknown) {
    if (body != null) call.body = Buffer.isBuffer(body) ? `${body.length} bytes` : redactSecrets(body);
  }

  list(path = '*') {
    return this.calls.filter((call) => matchesPathPattern(path, call.path)).map((call) => ({ ...call }));
  }

  clear() {
    this.calls = [];
  }
}
