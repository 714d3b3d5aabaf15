/*
 * Describes, as plain data, which screen to open, what to press or enter there, and which API
 * calls have their response fields changed during the replays. Presets for the account, division,
 * scene and flags are spread into the entries, and small call patterns are joined into larger
 * ones. runScenario turns an entry into a run: it resets the sandbox with the division and scene,
 * opens the page and performs the steps in order. Steps build on each other, since an element
 * often appears only after the previous press.
 */
import { type SceneOptions } from '~sandbox';

/** Name of an element to press, or a field and the text to enter. */
export type ScenarioStep = string | RegExp | readonly [field: string, text: string];

/**
 * Whatever an entry leaves out is filled in by runScenario: account "Live USD", division 4, scene
 * "everyday" and no steps. A page that starts with "/" opens in the portal, any other is rendered
 * as a root screen.
 */
export type Scenario = Pick<SceneOptions, 'division' | 'scene'> & {
  /** Name of a root screen, or path of a portal page. */
  page: string;
  /**
   * Display name, which must exist among the user's accounts in the chosen division: runScenario
   * looks it up to set the favourite instrument and fails if there is no match.
   */
  account?: string;
  /**
   * Used only for root screens, as portal pages are opened without flags. An empty list is passed
   * on, whereas a missing one leaves the option out.
   */
  flags?: string[];
  /**
   * A string or pattern is looked up by role, then by visible text, then by test ID, and the last
   * match is pressed. The unchanged run has to find every step, while a run with a changed value
   * may end early.
   */
  steps?: readonly ScenarioStep[];
  /** Requests whose responses are tested with this scenario. */
  apiCalls: RegExp;
};

/**
 * Sets no flags, so scenarios that spread only this preset leave the flags option out.
 */
const trading = { page: 'Quenro', account: 'Practice USD' };
/**
 * Keeps the page and account of the trading preset but passes an explicit list of flags. Steps are
 * not interchangeable between the two: "open trades" presses "EUR/USD" and "Modify", while
 * "vintage trades" presses a text starting with "Ticket" and then "modifyTradeButton".
 */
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
/**
 * The empty list matters: it is truthy, so runScenario hands it to renderHost instead of leaving
 * the option out as it does for the trading preset.
 */
const legacy = { ...trading, flags: [] };
/**
 * With "as const", the scene keeps its literal type when spread into a scenario, instead of
 * widening to string.
 */
const spotTrading = { page: 'Quenro', account: 'Practice Crypto', scene: 'spot-desk' } as const;
/**
 * The flags are added outside the "as const" above, because a readonly list would not fit the
 * mutable string[] in Scenario.
 */
const legacySpotTrading = { ...spotTrading, flags: [] };
/**
 * The account belongs to this division, so the two values have to change together. "Polish
 * transfer" also needs a second account, "PL/1002", to select.
 */
const polishCustomer = { division: 14, account: 'PL/1001' };
/**
 * Only the division differs; the account stays "Live USD" by default, so this division needs an
 * account of that name, too.
 */
const americanCustomer = { division: 1 };

/**
 * The dots match any character, including the slashes of a path. Anchors at both ends keep out
 * longer paths, so "gateway/v4/user" matches but "gateway/v4/user/accounts" doesn't.
 */
const tradingUserCalls = /^gateway.v4.user(.maintenance)?$/;
const [marketCalls, tradeCalls, orderCalls] = [/instruments.extended$|prices$/, /trades(..)?$/, /orders(..)?$/];
/**
 * The operation name follows the prefix, as in "graphql:Margin_OpenTrades_AllTradesQuery", which
 * is why "legacy search" can select its calls with /Search/ alone.
 */
const graphQLCalls = /^graphql/;
/**
 * In the first pattern, "$" binds only to the second alternative, so "config" matches anywhere in
 * a call. In the second, "onfig" covers both "config" and "Config".
 */
const [fundingUserCalls, hubUserCalls] = [/config|funding.*user$/, /^hub.*(user|onfig|funnelStatus)/];
/**
 * The first pattern is tied to the end of a call, the second to its start, so the second also
 * matches paths below "hub/v1/accounts".
 */
const [accountCalls, hubAccountCalls] = [/trading-accounts$/, /^hub.v1.accounts/];
/**
 * Can be this broad because the candidates come from the scenario's own unchanged run.
 */
const engineCalls = /^engine/;
/**
 * Joins the sources with "|", which binds weakest, so each alternative keeps its own anchors:
 * tradeCalls and orderCalls become /trades(..)?$|orders(..)?$/. Flags such as "i" are dropped, and
 * a call without arguments would give a pattern that matches everything.
 */
const combinePatterns = (...calls: RegExp[]) => new RegExp(calls.map(({ source }) => source).join('|'));

/**
 * Gives four steps, so a complete run records five screens. The "as const" keeps the field and its
 * text a pair, as ScenarioStep demands, rather than a list of any length. The button may be a
 * pattern, such as /^buy$/i for coins.
 */
const createBuySteps = (field: string, text: string, button: string | RegExp) =>
  ['BUY-BUTTON', [field, text], button, 'Confirm'] as const;

/** Steps through the app's screens. Together, the scenarios cover the responses from all back ends. */
export const scenarios: Readonly<Record<string, Scenario>> = {
  accounts: { page: 'AccountsList', apiCalls: combinePatterns(tradingUserCalls, hubAccountCalls) },
  home: {
    ...trading,
    apiCalls: combinePatterns(tradingUserCalls, marketCalls, /updates$|favourites$|lists$|instruments$/),
  },
  ticket: {
    ...trading,
    steps: ['EUR/USD', /^BUY 1/, ['Volume', '0.5'], /^BUY 1/, 'Confirm'],
    apiCalls: combinePatterns(marketCalls, tradeCalls, orderCalls, /updates$|preview$|portfolio$/),
  },
  'open trades': {
    ...trading,
    steps: ['Portfolio', 'EUR/USD', 'Modify'],
    apiCalls: combinePatterns(marketCalls, tradeCalls),
  },
  'reduced trade': { ...trading, steps: ['Portfolio', 'EUR/USD', 'Reduce'], apiCalls: tradeCalls },
  'pending orders': {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Pending orders', 'USD/JPY', 'Modify'],
    apiCalls: combinePatterns(marketCalls, orderCalls),
  },
  cancellation: {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Pending orders', 'USD/JPY', 'Cancel order'],
    apiCalls: orderCalls,
  },
  'past orders': { ...trading, steps: ['Portfolio', 'Open positions', 'Order history'], apiCalls: orderCalls },
  activity: { ...trading, steps: ['Portfolio', 'Open positions', 'Activity'], apiCalls: /transactions$/ },
  'closed trades': {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Closed positions'],
    apiCalls: /transactions$/,
  },
  sentiment: { ...trading, steps: ['Labs', "Traders' sentiment"], apiCalls: marketCalls },
  calendar: { ...trading, steps: ['Labs', 'Calendar', /Trade Balance/], apiCalls: /calendar$/ },
  news: { ...trading, steps: ['Labs', /^Euro steadies/], apiCalls: /news$/ },
  search: { ...trading, steps: ['Search', 'Currencies'], apiCalls: /instruments$/ },
  contact: { ...trading, steps: ['More', 'Contact us'], apiCalls: /support$/ },
  'vintage ticket': { ...vintage, steps: createBuySteps('Volume', '0.5', 'Buy'), apiCalls: marketCalls },
  'vintage trades': {
    ...vintage,
    steps: ['Portfolio', /^Ticket/, 'modifyTradeButton'],
    apiCalls: combinePatterns(marketCalls, tradeCalls),
  },
  'vintage orders': {
    ...vintage,
    steps: ['Portfolio', 'Open positions', 'Pending orders', /^Ticket/, 'modifyPendingOrderButton'],
    apiCalls: combinePatterns(marketCalls, orderCalls),
  },
  'vintage search': { ...vintage, steps: ['Search', ['Search', 'gold']], apiCalls: /search$/ },
  'legacy ticket': { ...legacy, steps: createBuySteps('Volume', '0.5', 'Buy'), apiCalls: graphQLCalls },
  'legacy trades': { ...legacy, steps: ['Portfolio', /^Ticket/, 'modifyTradeButton'], apiCalls: graphQLCalls },
  'legacy lists': {
    ...legacy,
    steps: ['Portfolio', 'Pending orders', 'Order history', 'Activity', 'Closed positions'],
    apiCalls: combinePatterns(graphQLCalls, /transactions$/),
  },
  'legacy search': { ...legacy, steps: ['Search', ['Search', 'gold']], apiCalls: /Search/ },
  coins: {
    ...spotTrading,
    steps: createBuySteps('USD', '3000', /^buy$/i),
    apiCalls: combinePatterns(marketCalls, tradeCalls, orderCalls, /positions/),
  },
  'coin portfolio': {
    ...spotTrading,
    steps: ['Portfolio', 'Pending orders', 'Order history'],
    apiCalls: combinePatterns(tradingUserCalls, marketCalls, tradeCalls, orderCalls, /updates$/),
  },
  'legacy coins': { ...legacySpotTrading, steps: createBuySteps('USD', '3000', /^buy$/i), apiCalls: graphQLCalls },
  'legacy coin portfolio': {
    ...legacySpotTrading,
    steps: ['Portfolio', 'Pending orders', 'Order history'],
    apiCalls: graphQLCalls,
  },

  transactions: { page: 'Transactions', apiCalls: engineCalls },
  'order fill': { page: 'OrderFill', apiCalls: engineCalls },
  financing: { page: 'DailyFinancing', apiCalls: engineCalls },
  instrument: { page: 'InstrumentInfo', apiCalls: engineCalls },
  'support code': { page: 'SupportCode', apiCalls: /code$/ },

  'card deposit': { page: 'Deposit', apiCalls: combinePatterns(fundingUserCalls, accountCalls, /deposit/) },
  'PayPal deposit': {
    page: 'Deposit',
    steps: ['Credit & Debit Card', 'PayPal', 'CONTINUE', ['Deposit Amount', '20']],
    apiCalls: /deposit/,
  },
  'virtual funds': {
    page: 'Deposit',
    account: 'Practice USD',
    steps: ['CONTINUE', ['Deposit Amount', '100'], 'CONTINUE', 'CONFIRM'],
    apiCalls: /deposit/,
  },
  ACH: {
    page: 'Deposit',
    ...americanCustomer,
    steps: ['CONTINUE', ['Deposit Amount', '100'], 'CONTINUE', 'CONFIRM'],
    apiCalls: /deposit|ach|bank-accounts/,
  },
  withdrawal: {
    page: 'Withdrawal',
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
    apiCalls: combinePatterns(fundingUserCalls, accountCalls, /withdrawal|bank-accounts|fees/),
  },
  transfer: {
    page: 'Transfer',
    scene: 'idle-money',
    steps: ['Select account', 'Live EUR', ['transferAmountInput', '10'], 'CONFIRM'],
    apiCalls: combinePatterns(accountCalls, /transfer/),
  },
  'Polish deposit': { page: 'Deposit', ...polishCustomer, steps: ['Select method'], apiCalls: /zelmo/ },
  'Polish withdrawal': { page: 'Withdrawal', ...polishCustomer, apiCalls: /zelmo/ },
  'Polish transfer': { page: 'Transfer', ...polishCustomer, steps: ['Select account', 'PL/1002'], apiCalls: /zelmo/ },

  'crypto status': { page: 'CryptoOnboardingStatus', apiCalls: hubUserCalls },
  'crypto form': { page: 'CryptoActivationForm', apiCalls: hubUserCalls },
  'new account': { page: 'NativeScreenComponent', apiCalls: hubUserCalls },
  offers: { page: 'HalvixMarketingManager', apiCalls: combinePatterns(hubUserCalls, hubAccountCalls) },

  'accounts in the portal': {
    page: '/accounts',
    apiCalls: combinePatterns(accountCalls, hubAccountCalls, hubUserCalls),
  },
  'deposit in the portal': {
    page: '/funding/deposit',
    ...americanCustomer,
    steps: ['Wire Transfer'],
    apiCalls: combinePatterns(fundingUserCalls, accountCalls, /deposit/),
  },
  'funding history': { page: '/funding/funding-history', scene: 'many-transfers', apiCalls: /history/ },
  'bank accounts': { page: '/funding/funding-accounts', steps: ['****0005'], apiCalls: /bank-accounts/ },
  'new bank account': {
    page: '/funding/add-new-account',
    steps: ['Select Country', 'Albania'],
    apiCalls: combinePatterns(fundingUserCalls, /countries/),
  },
  cards: { page: '/funding/card-profiles', apiCalls: /card-profiles/ },
  statements: {
    page: '/reports/statements',
    steps: ['Generate'],
    apiCalls: combinePatterns(hubAccountCalls, hubUserCalls, /statements/),
  },
  'daily statements': { page: '/reports/statements/by-day', apiCalls: combinePatterns(hubAccountCalls, hubUserCalls) },
  confirmations: { page: '/reports/statements/daily', apiCalls: hubAccountCalls },
  'transaction history': {
    page: '/reports/transaction-history',
    steps: ['Show transactions'],
    apiCalls: combinePatterns(hubAccountCalls, /timeZones|History/),
  },
};
