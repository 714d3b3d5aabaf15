import * as v from 'valibot';
import { getBroker } from '../broker/broker';
import { checked } from '../world/checked';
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

const funnelChangeSchema = v.strictObject({
  torvekFunnel: v.optional(v.nullable(v.picklist(applicationStates))),
  cryptoFunnel: v.optional(v.nullable(v.picklist(cryptoStates))),
  sharesTradingEnabled: v.optional(v.boolean()),
  w8w9Status: v.optional(v.nullable(v.picklist(interviewStates))),
  dataUserType: v.optional(v.nullable(v.string())),
});

/** How long an agent takes to look at an application. */
const reviewDurationMs = 45_000;

const getLiveBooks = (world: World) => getBroker(world).allBooks.filter(({ account }) => account.fund === 'LIVE');

/** How far the customer has come with each application. What isn't set by hand follows the books. */
class Funnel {
  private application: (typeof applicationStates)[number] | null | undefined;
  private crypto: (typeof cryptoStates)[number] | null;
  private interview: (typeof interviewStates)[number] | null = null;
  private dataUserType: string | null = null;

  constructor(private readonly world: World) {
    this.crypto = this.cryptoBooks ? 'APPROVED' : 'NOTFOUND';
  }

  tell() {
    return {
      torvekFunnel: this.application === undefined ? this.applicationByBooks() : this.application,
      cryptoFunnel: this.crypto,
      cfdFunnel: {
        sharesTradingEnabled: !getBroker(this.world).areSharesLocked,
        w8w9Status: this.interview,
        dataUserType: this.dataUserType,
      },
    };
  }

  /** For /control: a state that was set stays until the customer does something. */
  set(change: v.InferInput<typeof funnelChangeSchema>) {
    const next = checked(funnelChangeSchema, change);
    if (next.torvekFunnel !== undefined) this.application = next.torvekFunnel;
    if (next.cryptoFunnel !== undefined) this.crypto = next.cryptoFunnel;
    if (next.w8w9Status !== undefined) this.interview = next.w8w9Status;
    if (next.dataUserType !== undefined) this.dataUserType = next.dataUserType;
    if (next.sharesTradingEnabled !== undefined) getBroker(this.world).areSharesLocked = !next.sharesTradingEnabled;
    return this.tell();
  }

  /** The customer accepts the terms of crypto trading. */
  applyForCrypto() {
    if (!this.world.user.canOnboardCrypto) throw new HubApiError(403, 'The customer may not apply for crypto trading.');
    const { torvekFunnel } = this.tell();
    if (!['Ready For Funding', 'Funded', 'Traded'].includes(torvekFunnel ?? ''))
      throw new HubApiError(409, "The customer's application comes first.");
    if (this.crypto !== 'NOTFOUND') return;
    this.crypto = 'PENDING';
    this.later(() => {
      if (this.crypto === 'PENDING') this.crypto = 'APPROVED';
    });
  }

  /** Opens the crypto account, once, when the application has been approved. */
  completeCrypto() {
    if (this.crypto === 'APPROVED' && !this.cryptoBooks)
      getBroker(this.world).openAccount({ displayName: 'Live Crypto', type: 'CRYPTO', currency: 'USD', fund: 'LIVE' });
    return { paxosAccountStatus: this.crypto };
  }

  /** What the customer does on the tax page. */
  answerInterview(answer: 'start' | 'submit' | 'fail') {
    this.interview = ({ start: 'interviewstarted', submit: 'interviewinqueue', fail: 'interviewinvalid' } as const)[
      answer
    ];
    this.dataUserType = 'non-professional';
    if (answer !== 'submit') return;
    this.later(() => {
      if (this.interview !== 'interviewinqueue') return;
      this.interview = 'interviewvalid';
      getBroker(this.world).areSharesLocked = false;
    });
  }

  private later(run: () => void) {
    this.world.clock.at(this.world.clock.now() + reviewDurationMs, run);
  }

  private get cryptoBooks() {
    return getLiveBooks(this.world).find(({ account }) => account.type === 'CRYPTO');
  }

  private applicationByBooks() {
    const books = getLiveBooks(this.world);
    const has = (isIt: (type: string) => boolean) =>
      books.some(({ transactions }) => transactions.some(({ type }) => isIt(type)));
    if (books.length === 0) return 'Before You Begin';
    if (books.some(({ history }) => history.some(({ status }) => status === 'FILLED'))) return 'Traded';
    return has((type) => type === 'DEPOSIT') ? 'Funded' : 'Ready For Funding';
  }
}

export const getFunnel = defineSceneState((world) => new Funnel(world));

export function registerFunnelRoutes({ app, world }: RouteContext) {
  app.get('/v1/funnelStatus', async () => getFunnel(world).tell());
  app.post('/v1/user/onboardCrypto', async (_request, reply) => {
    getFunnel(world).applyForCrypto();
    return reply.code(204).send();
  });
  app.post('/v1/user/crypto', async () => getFunnel(world).completeCrypto());
}
