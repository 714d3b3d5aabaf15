import type { Account } from './backEnd';

type RootScreen = {
  /** "page": under the host's own title bar; "block": inside a page of the host, as high as its content says. */
  frame: 'full' | 'page' | 'block';
  title: string;
  /** Which account the screen is opened with when nobody names one. */
  account?: 'selected' | 'engine';
  properties?: Record<string, unknown>;
  /** It shows one transaction; when nobody names one, the newest that tells of this. */
  newestTransactionWith?: string;
};

/** The root screens, and what makes each of them useful when it is opened by its name alone. */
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

/** Pages that belong to the host itself: the screens ask for them, the host only has to show them. */
const hostPages: Record<string, { title: string }> = {
  CardDeposit: { title: 'Card deposit' },
  FullHistory: { title: 'Full history' },
  Gallery: { title: 'Gallery' },
};

/** How the panel lists them. */
export const screenGroups: Record<string, string[]> = {
  Trading: ['Quenro', 'AccountsList'],
  Money: ['Deposit', 'Withdrawal', 'Transfer'],
  Details: ['Transactions', 'OrderFill', 'DailyFinancing', 'InstrumentInfo', 'SupportCode', 'Splash'],
  'New products': ['CryptoOnboardingStatus', 'CryptoActivationForm', 'NativeScreenComponent', 'HalvixMarketingManager'],
  'Design system': ['Gallery'],
};

/** A name comes from the address, so "constructor" must find nothing. */
export const isHostPage = (name: string) => Object.hasOwn(hostPages, name);

export const getScreenTitle = (name: string) => (isHostPage(name) ? hostPages[name] : rootScreens[name])?.title ?? name;

const isEngineAccount = (account: Account) => account.type === 'MARL';

/** The trading engine knows only accounts of its own, so its screens get the one closest to the selection. */
function findEngineAccount(accounts: readonly Account[], selected: Account | undefined) {
  if (selected && isEngineAccount(selected)) return selected;
  const engineAccounts = accounts.filter(isEngineAccount);
  return engineAccounts.find(({ fund }) => fund === selected?.fund) ?? engineAccounts[0];
}

/** The initial properties of a screen: those given win over fitting ones. */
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
