import { type SceneOptions } from '~sandbox';

/** What is pressed, or typed into a field. */
export type ScenarioStep = string | RegExp | readonly [field: string, text: string];

export type Scenario = Pick<SceneOptions, 'division' | 'scene'> & {
  /** A root screen, or the address of a page of the portal. */
  place: string;
  account?: string;
  flags?: string[];
  steps?: readonly ScenarioStep[];
  /** The calls whose answers this way is there for. */
  reads: RegExp;
};

const trading = { place: 'Quenro', account: 'Practice USD' };
const vintage = {
  ...trading,
  flags: [
    'enableZelmoMilestone1',
    'enableRestOrderTicketMargin',
    'enableRestOpenTradesTab',
    'enableRestPendingOrders',
    'enableRestModifyOrderMargin',
    'enableRestModifyTradeMargin',
    'enableRestSearch',
  ],
};
const legacy = { ...trading, flags: [] };
const spotTrading = { place: 'Quenro', account: 'Practice Crypto', scene: 'spot-desk' } as const;
const legacySpotTrading = { ...spotTrading, flags: [] };
const polishCustomer = { division: 14, account: 'PL/1001' };
const americanCustomer = { division: 1 };

const tradingUserCalls = /^gateway.v4.user(.maintenance)?$/;
const [marketCalls, tradeCalls, orderCalls] = [/instruments.extended$|prices$/, /trades(..)?$/, /orders(..)?$/];
const graphQLCalls = /^graphql/;
const [fundingUserCalls, hubUserCalls] = [/config|funding.*user$/, /^hub.*(user|onfig|funnelStatus)/];
const [accountCalls, hubAccountCalls] = [/trading-accounts$/, /^hub.v1.accounts/];
const engineCalls = /^engine/;
const matchAny = (...calls: RegExp[]) => new RegExp(calls.map(({ source }) => source).join('|'));

const createBuySteps = (field: string, text: string, button: string | RegExp) =>
  ['BUY-BUTTON', [field, text], button, 'Confirm'] as const;

/** The ways through the screens. Together they read all that the back ends answer. */
export const scenarios: Readonly<Record<string, Scenario>> = {
  accounts: { place: 'AccountsList', reads: matchAny(tradingUserCalls, hubAccountCalls) },
  home: { ...trading, reads: matchAny(tradingUserCalls, marketCalls, /updates$|favourites$|lists$|instruments$/) },
  ticket: {
    ...trading,
    steps: ['EUR/USD', /^BUY 1/, ['Volume', '0.5'], /^BUY 1/, 'Confirm'],
    reads: matchAny(marketCalls, tradeCalls, orderCalls, /updates$|preview$|portfolio$/),
  },
  'open trades': { ...trading, steps: ['Portfolio', 'EUR/USD', 'Modify'], reads: matchAny(marketCalls, tradeCalls) },
  'less of a trade': { ...trading, steps: ['Portfolio', 'EUR/USD', 'Reduce'], reads: tradeCalls },
  'pending orders': {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Pending orders', 'USD/JPY', 'Modify'],
    reads: matchAny(marketCalls, orderCalls),
  },
  cancellation: {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Pending orders', 'USD/JPY', 'Cancel order'],
    reads: orderCalls,
  },
  'past orders': { ...trading, steps: ['Portfolio', 'Open positions', 'Order history'], reads: orderCalls },
  activity: { ...trading, steps: ['Portfolio', 'Open positions', 'Activity'], reads: /transactions$/ },
  'closed trades': { ...trading, steps: ['Portfolio', 'Open positions', 'Closed positions'], reads: /transactions$/ },
  sentiment: { ...trading, steps: ['Labs', "Traders' sentiment"], reads: marketCalls },
  calendar: { ...trading, steps: ['Labs', 'Calendar', /Trade Balance/], reads: /calendar$/ },
  news: { ...trading, steps: ['Labs', /^Euro steadies/], reads: /news$/ },
  search: { ...trading, steps: ['Search', 'Currencies'], reads: /instruments$/ },
  contact: { ...trading, steps: ['More', 'Contact us'], reads: /support$/ },
  'vintage ticket': { ...vintage, steps: createBuySteps('Volume', '0.5', 'Buy'), reads: marketCalls },
  'vintage trades': {
    ...vintage,
    steps: ['Portfolio', /^Ticket/, 'modifyTradeButton'],
    reads: matchAny(marketCalls, tradeCalls),
  },
  'vintage orders': {
    ...vintage,
    steps: ['Portfolio', 'Open positions', 'Pending orders', /^Ticket/, 'modifyPendingOrderButton'],
    reads: matchAny(marketCalls, orderCalls),
  },
  'vintage search': { ...vintage, steps: ['Search', ['Search', 'gold']], reads: /search$/ },
  'legacy ticket': { ...legacy, steps: createBuySteps('Volume', '0.5', 'Buy'), reads: graphQLCalls },
  'legacy trades': { ...legacy, steps: ['Portfolio', /^Ticket/, 'modifyTradeButton'], reads: graphQLCalls },
  'legacy lists': {
    ...legacy,
    steps: ['Portfolio', 'Pending orders', 'Order history', 'Activity', 'Closed positions'],
    reads: matchAny(graphQLCalls, /transactions$/),
  },
  'legacy search': { ...legacy, steps: ['Search', ['Search', 'gold']], reads: /Search/ },
  coins: {
    ...spotTrading,
    steps: createBuySteps('USD', '3000', /^buy$/i),
    reads: matchAny(marketCalls, tradeCalls, orderCalls, /positions/),
  },
  'portfolio of coins': {
    ...spotTrading,
    steps: ['Portfolio', 'Pending orders', 'Order history'],
    reads: matchAny(tradingUserCalls, marketCalls, tradeCalls, orderCalls, /updates$/),
  },
  'legacy coins': { ...legacySpotTrading, steps: createBuySteps('USD', '3000', /^buy$/i), reads: graphQLCalls },
  'legacy portfolio of coins': {
    ...legacySpotTrading,
    steps: ['Portfolio', 'Pending orders', 'Order history'],
    reads: graphQLCalls,
  },

  transactions: { place: 'Transactions', reads: engineCalls },
  'order fill': { place: 'OrderFill', reads: engineCalls },
  financing: { place: 'DailyFinancing', reads: engineCalls },
  instrument: { place: 'InstrumentInfo', reads: engineCalls },
  'support code': { place: 'SupportCode', reads: /code$/ },

  'card deposit': { place: 'Deposit', reads: matchAny(fundingUserCalls, accountCalls, /deposit/) },
  'PayPal deposit': {
    place: 'Deposit',
    steps: ['Credit & Debit Card', 'PayPal', 'CONTINUE', ['Deposit Amount', '20']],
    reads: /deposit/,
  },
  'virtual funds': {
    place: 'Deposit',
    account: 'Practice USD',
    steps: ['CONTINUE', ['Deposit Amount', '100'], 'CONTINUE', 'CONFIRM'],
    reads: /deposit/,
  },
  ACH: {
    place: 'Deposit',
    ...americanCustomer,
    steps: ['CONTINUE', ['Deposit Amount', '100'], 'CONTINUE', 'CONFIRM'],
    reads: /deposit|ach|bank-accounts/,
  },
  withdrawal: {
    place: 'Withdrawal',
    scene: 'idle-money',
    steps: [
      'Select method',
      'International Bank Transfer',
      'bankAccountSelector',
      '****0005',
      'CONTINUE',
      ['withdrawAmountInput', '100'],
      'CONTINUE',
      'CONFIRM',
    ],
    reads: matchAny(fundingUserCalls, accountCalls, /withdrawal|bank-accounts|fees/),
  },
  transfer: {
    place: 'Transfer',
    scene: 'idle-money',
    steps: ['Select account', 'Live EUR', ['transferAmountInput', '10'], 'CONFIRM'],
    reads: matchAny(accountCalls, /transfer/),
  },
  'Polish deposit': { place: 'Deposit', ...polishCustomer, steps: ['Select method'], reads: /zelmo/ },
  'Polish withdrawal': { place: 'Withdrawal', ...polishCustomer, reads: /zelmo/ },
  'Polish transfer': { place: 'Transfer', ...polishCustomer, steps: ['Select account', 'PL/1002'], reads: /zelmo/ },

  'crypto status': { place: 'CryptoOnboardingStatus', reads: hubUserCalls },
  'crypto form': { place: 'CryptoActivationForm', reads: hubUserCalls },
  'new account': { place: 'NativeScreenComponent', reads: hubUserCalls },
  offers: { place: 'HalvixMarketingManager', reads: matchAny(hubUserCalls, hubAccountCalls) },

  'accounts in the portal': { place: '/accounts', reads: matchAny(accountCalls, hubAccountCalls, hubUserCalls) },
  'deposit in the portal': {
    place: '/funding/deposit',
    ...americanCustomer,
    steps: ['Wire Transfer'],
    reads: matchAny(fundingUserCalls, accountCalls, /deposit/),
  },
  'funding history': { place: '/funding/funding-history', scene: 'many-transfers', reads: /history/ },
  'bank accounts': { place: '/funding/funding-accounts', steps: ['****0005'], reads: /bank-accounts/ },
  'new bank account': {
    place: '/funding/add-new-account',
    steps: ['Select Country', 'Albania'],
    reads: matchAny(fundingUserCalls, /countries/),
  },
  cards: { place: '/funding/card-profiles', reads: /card-profiles/ },
  statements: {
    place: '/reports/statements',
    steps: ['Generate'],
    reads: matchAny(hubAccountCalls, hubUserCalls, /statements/),
  },
  'daily statements': { place: '/reports/statements/by-day', reads: matchAny(hubAccountCalls, hubUserCalls) },
  confirmations: { place: '/reports/statements/daily', reads: hubAccountCalls },
  'transaction history': {
    place: '/reports/transaction-history',
    steps: ['Show transactions'],
    reads: matchAny(hubAccountCalls, /timeZones|History/),
  },
};
