/*
 * Lists the ways that `visit` can take through the app, as plain data. An entry says where to
 * start, with which account, flags and scene, and what to press or type from there; what it leaves
 * out falls back to the defaults in `visit`. Entries with the same start spread a shared base, and
 * their patterns are put together with `either`. `visit` itself does not look at `reads`, which
 * only states which calls an entry is meant to cover.
 */
import { type SceneOptions } from '~sandbox';

/** What is pressed, or typed into a field. */
export type Step = string | RegExp | readonly [field: string, text: string];

/**
 * Only `place` and `reads` are needed. An entry with just these, such as `transactions`, opens its
 * screen and yields a single sight.
 */
export type Visit = Pick<SceneOptions, 'division' | 'scene'> & {
  /** A root screen, or the address of a page of the portal. */
  place: string;
  /**
   * The display name, exactly as the gateway lists it for the user of the sandbox, because
   * `forgetAll` looks the account up by it. 'Live USD' if missing.
   */
  account?: string;
  /**
   * An empty list differs from a missing one. `visit` hands `[]` on to `renderHost`, since an
   * empty array is truthy, but leaves the key out if there is no list, so that the defaults there
   * apply.
   */
  flags?: string[];
  /**
   * Their order matters: each target has to be on the screen that the step before has left, and
   * the first one not found ends the way. Three steps give at most 1 + 3 = 4 sights.
   */
  steps?: readonly Step[];
  /** The calls whose answers this way is there for. */
  reads: RegExp;
};

/**
 * Sets no flags, so these ways run with the defaults of `renderHost`. `vintage` and `legacy` open
 * the same screen and account with flags of their own.
 */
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
/**
 * `as const` keeps 'spot-desk' a literal type. As a mere `string` it would not fit the `scene` of
 * a `Visit`.
 */
const coins = { place: 'Quenro', account: 'Practice Crypto', scene: 'spot-desk' } as const;
const legacyCoins = { ...coins, flags: [] };
/**
 * The account has to exist in this division, so the two belong together. The transfer starts from
 * this account and picks 'PL/1002' as the other one.
 */
const polish = { division: 14, account: 'PL/1001' };
/**
 * Changes the division alone; account and scene stay 'Live USD' and 'everyday'.
 */
const american = { division: 1 };

/**
 * Anchored at both ends, so that longer paths below the user don't count: 'gateway/v4/user' and
 * 'gateway/v4/user/maintenance' match, 'gateway/v4/user/accounts' does not. The unescaped dots
 * stand for any one character, here the slash.
 */
const userOfTrading = /^gateway.v4.user(.maintenance)?$/;
/**
 * `(..)?` allows exactly two more characters at the end: 'trades' and 'trades/7' match,
 * 'trades/7/x' does not. `market` needs 'extended' after 'instruments'; ways that read the plain
 * list add `/instruments$/` themselves.
 */
const [market, trades, orders] = [/instruments.extended$|prices$/, /trades(..)?$/, /orders(..)?$/];
const service = /^graphql/;
/**
 * In the first pattern `$` binds only to the part with 'user', so 'config' may stand anywhere. In
 * the second, 'onfig' without its first letter matches both 'config' and 'Config'.
 */
const [customer, hubCustomer] = [/config|funding.*user$/, /^hub.*(user|onfig|funnelStatus)/];
const [accounts, hubAccounts] = [/trading-accounts$/, /^hub.v1.accounts/];
const engine = /^engine/;
/**
 * Joins the sources with `|`, which binds more loosely than anchors, so each `^` and `$` stays
 * with its own part: `/a$/` and `/^b/` become `/a$|^b/`. Flags such as `i` would be lost; the
 * patterns passed in below have none. Without arguments the result would match every string.
 */
const either = (...calls: RegExp[]) => new RegExp(calls.map(({ source }) => source).join('|'));

/**
 * The four steps of a purchase: `buy('Volume', '0.5', 'Buy')` presses 'BUY-BUTTON', types 0.5 into
 * 'Volume', then presses 'Buy' and 'Confirm'. 'BUY-BUTTON' is a test ID, and `forgetAll` has left
 * one favourite, so the list offers one instrument to buy. `as const` keeps the inner pair a
 * tuple, as `Step` demands; otherwise it would widen to an array of strings.
 */
const buy = (field: string, text: string, button: string | RegExp) =>
  ['BUY-BUTTON', [field, text], button, 'Confirm'] as const;

/** The ways through the screens. Together they read all that the back ends answer. */
export const visits: Readonly<Record<string, Visit>> = {
  accounts: { place: 'AccountsList', reads: either(userOfTrading, hubAccounts) },
  home: { ...trading, reads: either(userOfTrading, market, /updates$|favourites$|lists$|instruments$/) },
  ticket: {
    ...trading,
    steps: ['EUR/USD', /^BUY 1/, ['Volume', '0.5'], /^BUY 1/, 'Confirm'],
    reads: either(market, trades, orders, /updates$|preview$|portfolio$/),
  },
  'open trades': { ...trading, steps: ['Portfolio', 'EUR/USD', 'Modify'], reads: either(market, trades) },
  'less of a trade': { ...trading, steps: ['Portfolio', 'EUR/USD', 'Reduce'], reads: trades },
  'pending orders': {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Pending orders', 'USD/JPY', 'Modify'],
    reads: either(market, orders),
  },
  cancellation: {
    ...trading,
    steps: ['Portfolio', 'Open positions', 'Pending orders', 'USD/JPY', 'Cancel order'],
    reads: orders,
  },
  'past orders': { ...trading, steps: ['Portfolio', 'Open positions', 'Order history'], reads: orders },
  activity: { ...trading, steps: ['Portfolio', 'Open positions', 'Activity'], reads: /transactions$/ },
  'closed trades': { ...trading, steps: ['Portfolio', 'Open positions', 'Closed positions'], reads: /transactions$/ },
  sentiment: { ...trading, steps: ['Labs', "Traders' sentiment"], reads: market },
  calendar: { ...trading, steps: ['Labs', 'Calendar', /Trade Balance/], reads: /calendar$/ },
  news: { ...trading, steps: ['Labs', /^Euro steadies/], reads: /news$/ },
  search: { ...trading, steps: ['Search', 'Currencies'], reads: /instruments$/ },
  contact: { ...trading, steps: ['More', 'Contact us'], reads: /support$/ },
  'vintage ticket': { ...vintage, steps: buy('Volume', '0.5', 'Buy'), reads: market },
  'vintage trades': {
    ...vintage,
    steps: ['Portfolio', /^Ticket/, 'modifyTradeButton'],
    reads: either(market, trades),
  },
  'vintage orders': {
    ...vintage,
    steps: ['Portfolio', 'Open positions', 'Pending orders', /^Ticket/, 'modifyPendingOrderButton'],
    reads: either(market, orders),
  },
  'vintage search': { ...vintage, steps: ['Search', ['Search', 'gold']], reads: /search$/ },
  'legacy ticket': { ...legacy, steps: buy('Volume', '0.5', 'Buy'), reads: service },
  'legacy trades': { ...legacy, steps: ['Portfolio', /^Ticket/, 'modifyTradeButton'], reads: service },
  'legacy lists': {
    ...legacy,
    steps: ['Portfolio', 'Pending orders', 'Order history', 'Activity', 'Closed positions'],
    reads: either(service, /transactions$/),
  },
  'legacy search': { ...legacy, steps: ['Search', ['Search', 'gold']], reads: /Search/ },
  coins: { ...coins, steps: buy('USD', '3000', /^buy$/i), reads: either(market, trades, orders, /positions/) },
  'portfolio of coins': {
    ...coins,
    steps: ['Portfolio', 'Pending orders', 'Order history'],
    reads: either(userOfTrading, market, trades, orders, /updates$/),
  },
  'legacy coins': { ...legacyCoins, steps: buy('USD', '3000', /^buy$/i), reads: service },
  'legacy portfolio of coins': {
    ...legacyCoins,
    steps: ['Portfolio', 'Pending orders', 'Order history'],
    reads: service,
  },

  transactions: { place: 'Transactions', reads: engine },
  'order fill': { place: 'OrderFill', reads: engine },
  financing: { place: 'DailyFinancing', reads: engine },
  instrument: { place: 'InstrumentInfo', reads: engine },
  'support code': { place: 'SupportCode', reads: /code$/ },

  'card deposit': { place: 'Deposit', reads: either(customer, accounts, /deposit/) },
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
    ...american,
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
    reads: either(customer, accounts, /withdrawal|bank-accounts|fees/),
  },
  transfer: {
    place: 'Transfer',
    scene: 'idle-money',
    steps: ['Select account', 'Live EUR', ['transferAmountInput', '10'], 'CONFIRM'],
    reads: either(accounts, /transfer/),
  },
  'Polish deposit': { place: 'Deposit', ...polish, steps: ['Select method'], reads: /zelmo/ },
  'Polish withdrawal': { place: 'Withdrawal', ...polish, reads: /zelmo/ },
  'Polish transfer': { place: 'Transfer', ...polish, steps: ['Select account', 'PL/1002'], reads: /zelmo/ },

  'crypto status': { place: 'CryptoOnboardingStatus', reads: hubCustomer },
  'crypto form': { place: 'CryptoActivationForm', reads: hubCustomer },
  'new account': { place: 'NativeScreenComponent', reads: hubCustomer },
  offers: { place: 'HalvixMarketingManager', reads: either(hubCustomer, hubAccounts) },

  'accounts in the portal': { place: '/accounts', reads: either(accounts, hubAccounts, hubCustomer) },
  'deposit in the portal': {
    place: '/funding/deposit',
    ...american,
    steps: ['Wire Transfer'],
    reads: either(customer, accounts, /deposit/),
  },
  'funding history': { place: '/funding/funding-history', scene: 'many-transfers', reads: /history/ },
  'bank accounts': { place: '/funding/funding-accounts', steps: ['****0005'], reads: /bank-accounts/ },
  'new bank account': {
    place: '/funding/add-new-account',
    steps: ['Select Country', 'Albania'],
    reads: either(customer, /countries/),
  },
  cards: { place: '/funding/card-profiles', reads: /card-profiles/ },
  statements: {
    place: '/reports/statements',
    steps: ['Generate'],
    reads: either(hubAccounts, hubCustomer, /statements/),
  },
  'daily statements': { place: '/reports/statements/by-day', reads: either(hubAccounts, hubCustomer) },
  confirmations: { place: '/reports/statements/daily', reads: hubAccounts },
  'transaction history': {
    place: '/reports/transaction-history',
    steps: ['Show transactions'],
    reads: either(hubAccounts, /timeZones|History/),
  },
};
