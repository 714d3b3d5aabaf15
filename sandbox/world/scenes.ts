import type { Account } from './user';

/** How a scene differs from the everyday scene. Back ends check these rules, never the scene's name. */
export interface SceneRules {
  /**
   * "around-now" sets the trading hours around the start of the scene, so that most markets are open even on Sundays.
   */
  markets: 'around-now' | 'closed';
  /** Whether the customer has no favourites, trades or payments yet. */
  newCustomer: boolean;
  has: (account: Account) => boolean;
  /** Adds invented shares until there are 1000 US shares. */
  manyShares?: boolean;
  /** Opens small trades in the first account until it has this many. */
  openTrades?: number;
  /** Whether the user works for the company and can open the developer views. */
  isStaff?: boolean;
  /** Whether the customer saves for retirement and can neither deposit nor withdraw in the app. */
  isIra?: boolean;
  /** Shows a notice everywhere in the funding pages where one is possible. */
  fundingNotices?: boolean;
  /** Whether the customer hasn't requested access to shares and funds yet, and isn't offered any. */
  sharesLocked?: boolean;
  /** Gives each account one old deposit and no trades. */
  hasIdleMoney?: boolean;
  /** Adds payments of every type and outcome, spread over more than a year. */
  manyTransfers?: boolean;
  /**
   * Adds crypto accounts. The custodian of all crypto accounts allows orders to be modified, and one account has lists
   * that are longer than a page.
   */
  spotDesk?: boolean;
  /** Gives three accounts a history of several weeks or months, which is longer than a page of a list. */
  longHistory?: boolean;
  /** Gives the account "Live MARL" 50,000 transactions from the last days, and no open trades. */
  bigHistory?: boolean;
}

const everydayScene: SceneRules = { markets: 'around-now', newCustomer: false, has: () => true };

const hasOnlyAccounts =
  (...names: string[]): SceneRules['has'] =>
  ({ displayName }) =>
    names.includes(displayName);

/** To add a scene, add a line here. */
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
