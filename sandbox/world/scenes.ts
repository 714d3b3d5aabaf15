import type { Account } from './user';

/** Differences from the everyday scene. Back ends check these rules, never the scene's name. */
export interface SceneRules {
  /** "around-now" shifts the trading hours, so that most markets are open when the scene starts, even on Sundays. */
  markets: 'around-now' | 'closed';
  /** Whether the customer has no favourites, trades or payments yet. */
  isNewCustomer: boolean;
  includesAccount: (account: Account) => boolean;
  /** Adds fictitious shares until there are 1000 US shares. */
  manyShares?: boolean;
  /**
   * Minimum number of open trades in the first account. If there are fewer, more trades of the minimum size are opened.
   */
  openTrades?: number;
  /** Whether the user is a member of staff with access to the developer views. */
  isStaff?: boolean;
  /** Whether the customer has a retirement account, which doesn't allow deposits and withdrawals in the app. */
  isIra?: boolean;
  /** Shows a notice in every possible position on the funding pages. */
  fundingNotices?: boolean;
  /** Whether the customer still has to request access to shares and funds. */
  sharesLocked?: boolean;
  /** Gives each account a single old deposit and no trades. */
  hasIdleMoney?: boolean;
  /** Adds payments with every type and outcome, spread over more than a year. */
  manyTransfers?: boolean;
  /**
   * Adds crypto accounts, and gives the account "Live Crypto" lists that are longer than a page. Orders in all crypto
   * accounts can be modified.
   */
  spotDesk?: boolean;
  /** Gives three accounts several weeks or months of history, so that their lists are longer than a page. */
  longHistory?: boolean;
  /** Gives the account "Live MARL" 50,000 transactions from the last few days, and no open trades. */
  bigHistory?: boolean;
}

const everydayScene: SceneRules = { markets: 'around-now', isNewCustomer: false, includesAccount: () => true };

const hasOnlyAccounts =
  (...names: string[]): SceneRules['includesAccount'] =>
  ({ displayName }) =>
    names.includes(displayName);

/** Add new scenes here. */
export const scenes = {
  everyday: everydayScene,
  'new-customer': { ...everydayScene, isNewCustomer: true, includesAccount: hasOnlyAccounts('Practice USD') },
  'approved-customer': {
    ...everydayScene,
    isNewCustomer: true,
    includesAccount: hasOnlyAccounts('Practice USD', 'Live MARL'),
  },
  'locked-shares': {
    ...everydayScene,
    isNewCustomer: true,
    sharesLocked: true,
    includesAccount: hasOnlyAccounts('Practice USD'),
  },
  'no-shares': {
    ...everydayScene,
    sharesLocked: true,
    includesAccount: hasOnlyAccounts('Live USD', 'Live MARL', 'Live Crypto'),
  },
  'no-mt5': { ...everydayScene, includesAccount: hasOnlyAccounts('Practice USD', 'Live MARL') },
  'no-crypto': { ...everydayScene, includesAccount: ({ displayName }) => displayName !== 'Live Crypto' },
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
