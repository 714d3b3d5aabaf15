import type { Account } from './user';

/** How a scene differs from an everyday one. Back ends look at these rules, never at a scene's name. */
export interface SceneRules {
  /** "around-now" lays the trading hours around the start, so that most markets are open on a Sunday too. */
  markets: 'around-now' | 'closed';
  /** Nothing done yet: no favourites, no trades, no payments. */
  newCustomer: boolean;
  has: (account: Account) => boolean;
  /** Fills one asset class up to 1000 instruments. */
  manyShares?: boolean;
  /** Opens small trades in the first account until it has so many. */
  openTrades?: number;
  /** The customer works for the maker, so that the developers' views open. */
  isStaff?: boolean;
  /** The customer saves for retirement, and may neither pay in nor out by the app. */
  isIra?: boolean;
  /** Funding shows a notice at each place that has room for one. */
  fundingNotices?: boolean;
  /** The customer hasn't asked for shares and funds yet, and is offered none. */
  sharesLocked?: boolean;
  /** Each account holds one deposit of long ago and has never traded. */
  hasIdleMoney?: boolean;
  /** Payments of every kind and outcome, over more than a year. */
  manyTransfers?: boolean;
  /** More accounts for coins, all with a custodian who changes orders; one of them has lists longer than a page. */
  spotDesk?: boolean;
  /** Weeks of trading that fill more than a list. */
  longHistory?: boolean;
  /** "Live MARL" has 50,000 transactions of the last days, and nothing else. */
  bigHistory?: boolean;
}

const everyday: SceneRules = { markets: 'around-now', newCustomer: false, has: () => true };

const only =
  (...names: string[]): SceneRules['has'] =>
  ({ displayName }) =>
    names.includes(displayName);

/** A new scene is one more line here. */
export const scenes = {
  everyday,
  'new-customer': { ...everyday, newCustomer: true, has: only('Practice USD') },
  'approved-customer': { ...everyday, newCustomer: true, has: only('Practice USD', 'Live MARL') },
  'locked-shares': { ...everyday, newCustomer: true, sharesLocked: true, has: only('Practice USD') },
  'no-shares': { ...everyday, sharesLocked: true, has: only('Live USD', 'Live MARL', 'Live Crypto') },
  'no-mt5': { ...everyday, has: only('Practice USD', 'Live MARL') },
  'no-crypto': { ...everyday, has: ({ displayName }) => displayName !== 'Live Crypto' },
  'market-closed': { ...everyday, markets: 'closed' },
  'many-instruments': { ...everyday, manyShares: true },
  'open-positions': { ...everyday, openTrades: 45 },
  staff: { ...everyday, isStaff: true },
  'ira-customer': { ...everyday, isIra: true },
  'funding-notices': { ...everyday, fundingNotices: true },
  'idle-money': { ...everyday, hasIdleMoney: true },
  'many-transfers': { ...everyday, hasIdleMoney: true, manyTransfers: true },
  'spot-desk': { ...everyday, spotDesk: true },
  'long-history': { ...everyday, longHistory: true },
  'big-history': { ...everyday, bigHistory: true },
} satisfies Record<string, SceneRules>;

export type SceneName = keyof typeof scenes;
