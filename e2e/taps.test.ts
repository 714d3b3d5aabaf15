import type { Browser } from 'playwright-core';
import { rootScreens } from '../host/screens';
import { launchBrowser } from './support/browser';
import { portalPages } from './support/portalPages';
import { findAccidentalSecondTaps, type TestedPage } from './support/findAccidentalSecondTaps';

const [KC, KEL, KT] = [1, 4, 14];

const withdraw = (url: string, amount: string) =>
  fetch(`${url}/api/v2/bank/withdrawals`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({
      amount,
      currency: 'USD',
      source_account: { id: '502' },
      destination_account: { id: '5' },
    }),
  });

/** Pages for trades and payments, which are always tested. */
const moneyPages: Record<string, TestedPage> = {
  'the ticket': { path: '/?bare', steps: ['SELL'] },
  'a ticket that gets shorter': {
    path: '/?bare',
    steps: ['SELL', 'switch “Risk Management”', 'checkbox “Stop Loss”', 'Stop Loss: %BAL'],
    within: '[role=switch]',
  },
  'the ticket for coins': { path: '/?account=Live+Crypto&bare', steps: ['Cryptocurrencies', 'BUY'] },
  'open positions': { path: '/?bare', steps: ['Portfolio', '@'] },
  'pending orders': { path: '/?bare', steps: ['Portfolio', 'Open positions', 'radio “Pending orders”', '@'] },
  'a trade to reduce': { path: '/?bare', steps: ['Portfolio', '@', 'Reduce'] },
  'a trade to change': { path: '/?bare', steps: ['Portfolio', '@', 'Modify'] },
  'the accounts': {
    path: '/?account=Live+USD&bare',
    steps: ['Accounts'],
    scene: 'no-crypto',
    // Shows a banner above the accounts.
    prepare: ({ control }) => control.funnel({ cryptoFunnel: 'DENIED' }),
  },
  'a deposit': { path: '/?screen=Deposit&account=Live+USD&bare', division: KC },
  'the deposit amount': { path: '/?screen=Deposit&bare', steps: ['CONTINUE'] },
  'the deposit confirmation': {
    path: '/?screen=Deposit&bare',
    steps: ['CONTINUE', ['Deposit Amount', '500'], 'CONTINUE'],
  },
  'a withdrawal': { path: '/?screen=Withdrawal&account=Live+USD&bare', division: KEL, scene: 'idle-money' },
  'a transfer': { path: '/?screen=Transfer&account=Live+USD&bare', division: KEL, scene: 'idle-money' },
  'the funding history': {
    path: '/portal/funding/funding-history',
    within: 'main',
    steps: ['Filter', 'Pending', 'APPLY'],
    division: KEL,
    scene: 'idle-money',
    prepare: async ({ url }) => {
      for (const amount of ['100', '200']) await withdraw(url, amount);
    },
  },
  'a rejected transfer in Poland': {
    path: '/portal/funding/transfer/PL%2F1001',
    within: 'main',
    division: KT,
    steps: ['Select account', 'PL/1002', ['Amount', '200'], 'SEND', ['Code', '1'], 'CONFIRM AND CONTINUE'],
    prepare: ({ control }) =>
      control.fault({
        path: '*/accounts/transfer',
        method: 'POST',
        kind: 'status',
        status: 422,
        body: { errors: { account: 'Not now.' } },
      }),
  },
};

/** Panels of the back office that are hidden behind "Show more". */
const backOfficePanels = [
  'Failed transactions',
  'Upload results',
  'Files',
  'Statements',
  'Trade confirmations',
  'Transaction history',
  'Adjustments',
];

/** Pages that are only tested with `TAPS=all`. */
const otherPages: Record<string, TestedPage> = {
  ...Object.fromEntries(Object.keys(rootScreens).map((screen) => [screen, { path: `/?screen=${screen}&bare` }])),
  HalvixMarketingManager: { path: '/?screen=HalvixMarketingManager&bare', scene: 'no-mt5' },
  'the lists of instruments': { path: '/?bare', steps: ['My watchlist'] },
  'all currencies': { path: '/?bare', steps: ['Search', 'Currencies'] },
  'a watchlist to edit': { path: '/?bare', steps: ['Edit watchlist'] },
  search: { path: '/?bare', steps: ['Search'] },
  'the inbox': { path: '/?bare', steps: ['Notifications'] },
  'an instrument': { path: '/?bare', steps: ['EUR/USD'] },
  'closed positions': { path: '/?bare', steps: ['Portfolio', 'Open positions', 'Closed positions'] },
  sorting: { path: '/?bare', steps: ['Portfolio', 'Sorting'] },
  labs: { path: '/?bare', steps: ['tab “Labs”'] },
  settings: { path: '/?bare', steps: ['tab “More”'] },
  coins: { path: '/?account=Live+Crypto&bare' },
  holdings: { path: '/?account=Live+Crypto&bare', steps: ['Portfolio'] },
  'the oldest design': { path: '/?flags=&bare' },
  // Tested separately, because removing a favourite makes its row disappear. In the test above, the tabs open other
  // lists first, whose rows stay.
  'favourites of the oldest design': { path: '/?flags=&bare', within: '[data-row]' },
  'the portal': { path: '/portal/accounts' },
  'the back office': { path: '/back-office' },
  'New bank account': { path: '/back-office', steps: ['New bank account'] },
  ...Object.fromEntries(portalPages.map((page) => [`/portal/${page}`, { path: `/portal/${page}`, within: 'main' }])),
  'the portal on a desktop': { path: '/portal/error', isWide: true },
  'a list on a desktop': {
    path: '/portal/reports/statements',
    steps: ['Month:'],
    within: '[role=listbox]',
    isWide: true,
  },
  ...Object.fromEntries(
    backOfficePanels.map((panel) => [panel, { path: '/back-office', steps: ['Show more', panel] }]),
  ),
};

const testedPages = { ...moneyPages, ...(process.env.TAPS === 'all' && otherPages) };

let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close());

test.concurrent.each(Object.entries(testedPages))(
  "on the page for %s, a second tap doesn't press a control that has just appeared under the finger",
  async (_, testedPage) => {
    browser ??= launchBrowser();
    expect(await findAccidentalSecondTaps(await browser, testedPage)).toEqual([]);
  },
);
