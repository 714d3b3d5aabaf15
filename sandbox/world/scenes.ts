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

const everydayScene: SceneRules = { markets: 'around-now', newCustomer: false, has: () => true };

const hasOnlyAccounts =
  (...names: string[]): SceneRules['has'] =>
  ({ displayName }) =>
    names.includes(displayName);

/** A new scene is one more line here. */
export const scenes = {
  everyday: everydayScene,
  'new-customer': { ...everydayScene, newCustomer: true, has: hasOnlyAccounts('Practice USD') },
  'approved-customer': { ...everydayScene, newCustomer: true, has: hasOnlyAccounts('Practice USD', 'Live MARL') },
  'locked-shares': { ...everydayScene, newCustomer: true, sharesLocked: true, has: hasOnlyAccounts('Practice USD') },
  'no-shares': { ...everydayScene, sharesLocked: true, has: hasOnlyAccounts('Live USD', 'Live MARL', 'Live Crypto') },
  'no-mt5': { ...everydayScene, has: hasOnlyAccounts('Practice USD', 'Live MARL') },
  'no-crypto': { ...everydayScene, has: ({ displayName }) => displayName !== 'Live Crypto' },
  'market-closed': { ...everydayScene, markets: 'closed' },
  'many-instruments': { ...everydayScene, manyShares: true },
  'open-positions': { ...everydayScene, openTrades: 45 },
  staff: { ...everydayScene, isStaff: true },
  'ira-customer': { ...everydayScene, isIra: true },
  'funding-notices': { ...everydayScene, fundingNotices: true },
  'idle-money': { ...everydayScene, hasIdleMoney: true },
  'many-transfers': { ...everydayScene, hasIdleMoney: true, manyTransfers: true },
  'spot-desk': { ...everydayScene, spotDesk: true },
  'long-history': { ...everydayScene, longHistory: true },
  'big-history': { ...everydayScene, bigHistory: true },
} satisfies Record<string, SceneRules>;

export type SceneName = keyof typeof scenes;
