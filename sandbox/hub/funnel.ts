/*
 * Simulates the review of the customer's applications. Some states are stored in `Funnel`, others
 * are read from the broker whenever a response is built, so deposits and trades show up without an
 * update here. Applying for crypto or submitting the interview stores a waiting state and
 * schedules a callback on the world's clock. Since `set` can overwrite the stored states in the
 * meantime, the callback moves a state on only if it is still waiting.
 */
import * as v from 'valibot';
import { getBroker } from '../broker/broker';
import { validateInput } from '../world/validateInput';
import { defineSceneState, type RouteContext, type World } from '../world/world';
import { HubApiError } from './hubApiError';

const applicationStates = [
  'Before You Begin',
  'Awaiting Client Info',
  'Documents Uploaded',
  'More Info Required',
  'Ready For Funding',
  'Funded',
  'Traded',
  'Funding Prohibited',
] as const;
const cryptoStates = ['PENDING', 'APPROVED', 'NOTFOUND', 'ERROR', 'DISABLED', 'DENIED'] as const;
const interviewStates = [
  'interviewvalid',
  'interviewinvalid',
  'optin',
  'servererror',
  'validateerror',
  'interviewstarted',
  'interviewoutdated',
  'interviewinqueue',
] as const;

/**
 * A field that is left out keeps its value, while null is stored as a value of its own. Unknown
 * fields are rejected.
 */
const funnelChangeSchema = v.strictObject({
  torvekFunnel: v.optional(v.nullable(v.picklist(applicationStates))),
  cryptoFunnel: v.optional(v.nullable(v.picklist(cryptoStates))),
  sharesTradingEnabled: v.optional(v.boolean()),
  w8w9Status: v.optional(v.nullable(v.picklist(interviewStates))),
  dataUserType: v.optional(v.nullable(v.string())),
});

/** Review time for an application. */
const reviewDurationMs = 45_000;

const getLiveBooks = (world: World) => getBroker(world).allBooks.filter(({ account }) => account.fund === 'LIVE');

/**
 * Progress of the customer's applications for a live account and for trading crypto or CFDs. The status of the account
 * application is derived from the customer's live accounts, unless a test has set it through `/control`.
 */
class Funnel {
  /**
   * Undefined means that the status is derived from the books, whereas null is a status that was
   * set. `set` skips undefined, so it cannot return to the derived status.
   */
  private application: (typeof applicationStates)[number] | null | undefined;
  private crypto: (typeof cryptoStates)[number] | null;
  private interview: (typeof interviewStates)[number] | null = null;
  private dataUserType: string | null = null;

  constructor(private readonly world: World) {
    // Read once, at construction. Later changes come from the methods below, not from the books.
    this.crypto = this.cryptoBooks ? 'APPROVED' : 'NOTFOUND';
  }

  buildResponse() {
    return {
      torvekFunnel: this.application === undefined ? this.getApplicationStateFromBooks() : this.application,
      cryptoFunnel: this.crypto,
      cfdFunnel: {
        sharesTradingEnabled: !getBroker(this.world).areSharesLocked,
        w8w9Status: this.interview,
        dataUserType: this.dataUserType,
      },
    };
  }

  set(change: v.InferInput<typeof funnelChangeSchema>) {
    // Validated as a whole before the first assignment, so that a rejected change is not applied
    // in part.
    const next = validateInput(funnelChangeSchema, change);
    if (next.torvekFunnel !== undefined) this.application = next.torvekFunnel;
    if (next.cryptoFunnel !== undefined) this.crypto = next.cryptoFunnel;
    if (next.w8w9Status !== undefined) this.interview = next.w8w9Status;
    if (next.dataUserType !== undefined) this.dataUserType = next.dataUserType;
    // The lock belongs to the broker and has the opposite sense: enabling share trading clears it.
    if (next.sharesTradingEnabled !== undefined) getBroker(this.world).areSharesLocked = !next.sharesTradingEnabled;
    return this.buildResponse();
  }

  /** Called when the customer accepts the terms for crypto trading. */
  applyForCrypto() {
    if (!this.world.user.canOnboardCrypto) throw new HubApiError(403, 'The customer cannot apply for crypto trading.');
    // Uses the response instead of the books, so that a status stored by `set` counts here too. A
    // null status fails the check below.
    const { torvekFunnel } = this.buildResponse();
    if (!['Ready For Funding', 'Funded', 'Traded'].includes(torvekFunnel ?? ''))
      throw new HubApiError(409, 'The main application has to be approved first.');
    // A repeated request neither schedules a second review nor reopens a denied application.
    if (this.crypto !== 'NOTFOUND') return;
    this.crypto = 'PENDING';
    this.runAfterReview(() => {
      // Leaves the state alone if `set` has changed it during the review, for example to DENIED.
      if (this.crypto === 'PENDING') this.crypto = 'APPROVED';
    });
  }

  /** Opens the crypto account if the application has been approved and the account doesn't exist yet. */
  completeCrypto() {
    // The books are looked up on each call, so a second call finds the account that the first one
    // opened.
    if (this.crypto === 'APPROVED' && !this.cryptoBooks)
      getBroker(this.world).openAccount({ displayName: 'Live Crypto', type: 'CRYPTO', currency: 'USD', fund: 'LIVE' });
    return { paxosAccountStatus: this.crypto };
  }

  answerInterview(answer: 'start' | 'submit' | 'fail') {
    this.interview = ({ start: 'interviewstarted', submit: 'interviewinqueue', fail: 'interviewinvalid' } as const)[
      answer
    ];
    this.dataUserType = 'non-professional';
    if (answer !== 'submit') return;
    this.runAfterReview(() => {
      // A customer who has started the interview again is no longer in the queue, so this review
      // must not unlock his shares.
      if (this.interview !== 'interviewinqueue') return;
      this.interview = 'interviewvalid';
      getBroker(this.world).areSharesLocked = false;
    });
  }

  private runAfterReview(run: () => void) {
    // Uses the world's clock, so moving that clock forward by 45 seconds completes a review.
    this.world.clock.at(this.world.clock.now() + reviewDurationMs, run);
  }

  private get cryptoBooks() {
    return getLiveBooks(this.world).find(({ account }) => account.type === 'CRYPTO');
  }

  private getApplicationStateFromBooks() {
    const books = getLiveBooks(this.world);
    const hasTransaction = (isMatch: (type: string) => boolean) =>
      books.some(({ transactions }) => transactions.some(({ type }) => isMatch(type)));
    if (books.length === 0) return 'Before You Begin';
    // Has to precede the check for deposits: a customer with both a deposit and a filled order
    // counts as Traded. One such live account is enough.
    if (books.some(({ history }) => history.some(({ status }) => status === 'FILLED'))) return 'Traded';
    return hasTransaction((type) => type === 'DEPOSIT') ? 'Funded' : 'Ready For Funding';
  }
}

export const getFunnel = defineSceneState((world) => new Funnel(world));

export function registerFunnelRoutes({ app, world }: RouteContext) {
  app.get('/v1/funnelStatus', async () => getFunnel(world).buildResponse());
  app.post('/v1/user/onboardCrypto', async (_request, reply) => {
    getFunnel(world).applyForCrypto();
    return reply.code(204).send();
  });
  app.post('/v1/user/crypto', async () => getFunnel(world).completeCrypto());
}
