import type { Account } from './backEnd';

type RootScreen = {
  /**
   * "full" has no title bar. "page" has the host's title bar. "block" is embedded in a page of the host and has the
   * height that its content requests.
   */
  frame: 'full' | 'page' | 'block';
  title: string;
  /** Account that the screen opens with by default: the selected account, or one that the trading engine supports. */
  account?: 'selected' | 'engine';
  properties?: Record<string, unknown>;
  /**
   * Field that identifies the type of transaction that the screen shows. If no transaction ID is specified, the screen
   * opens with the newest transaction that contains this field.
   */
  newestTransactionWith?: string;
};

/** Root screens with their default properties. */
export const rootScreens: Record<string, RootScreen> = {
  Quenro: { frame: 'full', title: 'Trading app' },
  AccountsList: { frame: 'full', title: 'Accounts list' },
  Deposit: { frame: 'full', title: 'Deposit', account: 'selected' },
  Withdrawal: { frame: 'full', title: 'Withdrawal', account: 'selected' },
  Transfer: { frame: 'full', title: 'Transfer', account: 'selected' },
  Transactions: { frame: 'page', title: 'Transactions', account: 'engine' },
  OrderFill: { frame: 'page', title: 'Order fill', account: 'engine', newestTransactionWith: 'halfSpreadCost' },
  DailyFinancing: {
    frame: 'page',
    title: 'Daily financing',
    account: 'engine',
    newestTransactionWith: 'positionFinancings',
  },
  InstrumentInfo: {
    frame: 'page',
    title: 'Instrument info',
    account: 'engine',
    properties: { instrumentID: 'EUR_USD', displayFinancingInfo: true },
  },
  SupportCode: { frame: 'page', title: 'Support code' },
  Splash: { frame: 'full', title: 'Splash', properties: { mode: 'Loading' } },
  CryptoActivationForm: { frame: 'full', title: 'Crypto activation form' },
  CryptoOnboardingStatus: { frame: 'block', title: 'Crypto onboarding status' },
  HalvixMarketingManager: { frame: 'block', title: 'Marketing manager' },
  NativeScreenComponent: {
    frame: 'full',
    title: 'Native screen component',
    properties: { component: 'HalvixAddNewAccountForm' },
  },
};

/** Pages that the host renders itself instead of a root screen. */
const hostPages: Record<string, { title: string }> = {
  CardDeposit: { title: 'Card deposit' },
  FullHistory: { title: 'Full history' },
  Gallery: { title: 'Gallery' },
};

/** Groups of screens in the settings panel. */
export const screenGroups: Record<string, string[]> = {
  Trading: ['Quenro', 'AccountsList'],
  Funding: ['Deposit', 'Withdrawal', 'Transfer'],
  Details: ['Transactions', 'OrderFill', 'DailyFinancing', 'InstrumentInfo', 'SupportCode', 'Splash'],
  'New products': ['CryptoOnboardingStatus', 'CryptoActivationForm', 'NativeScreenComponent', 'HalvixMarketingManager'],
  'Design system': ['Gallery'],
};

/**
 * Use `Object.hasOwn`, because the name comes from the URL and could be an inherited property, such as "constructor".
 */
export const isHostPage = (name: string) => Object.hasOwn(hostPages, name);

export const getScreenTitle = (name: string) => (isHostPage(name) ? hostPages[name] : rootScreens[name])?.title ?? name;

const isEngineAccount = (account: Account) => account.type === 'MARL';

/**
 * Returns the selected account if the trading engine supports it, otherwise a supported account, preferably from the
 * same fund.
 */
function findEngineAccount(accounts: readonly Account[], selected: Account | undefined) {
  if (selected && isEngineAccount(selected)) return selected;
  const engineAccounts = accounts.filter(isEngineAccount);
  return engineAccounts.find(({ fund }) => fund === selected?.fund) ?? engineAccounts[0];
}

/** Returns the initial properties of a screen. Given properties override the defaults. */
export function getInitialProperties(
  name: string,
  givenProperties: Record<string, unknown>,
  accounts: readonly Account[],
  selected: Account | undefined,
): Record<string, unknown> {
  const screen = rootScreens[name];
  const account = screen?.account === 'engine' ? findEngineAccount(accounts, selected) : selected;
  const defaultProperties = screen?.account && account ? { accountID: account.id, fund: account.fund } : {};
  return { ...defaultProperties, ...screen?.properties, ...givenProperties };
}
