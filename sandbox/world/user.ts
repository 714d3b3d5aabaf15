import { type SceneRules } from './scenes';

export type AccountType = 'KGM' | 'KEL' | 'CRYPTO' | 'ZELMO' | 'MARL' | 'KJ' | 'PT';

export interface Account {
  id: string;
  /** Account ID in the funding service, which has its own numbering. */
  fundingId: number;
  displayName: string;
  type: AccountType;
  server: string;
  tags: string[];
  fund: 'LIVE' | 'DEMO';
  currency: string;
  division: number;
  experience: 'MARGIN' | 'SPOT';
  closeOnly: boolean;
  disabled: boolean;
  openedAt: number;
}

export interface User {
  oneId: string;
  /** User ID in the trading engine. Third part of MARL account IDs. */
  engineId: string;
  email: string;
  name: string;
  divisions: number[];
  /** Whether the ID token allows the user to apply for crypto trading. */
  canOnboardCrypto: boolean;
  accounts: Account[];
}

/** Division IDs of KC, KCAN, KAP, KEL, VOD, KAPCFD, KAU, KGM and KT, in this order. */
export const divisions = [1, 2, 3, 4, 6, 7, 11, 13, 14];

const kgmDivisionId = 13;
const customerEngineId = '7000001';

/** Live and demo servers by account type. */
const serversByAccountType: Record<AccountType, { LIVE: string; DEMO: string }> = {
  KEL: { LIVE: 'torvek', DEMO: 'torvek-demo' },
  KGM: { LIVE: 'torvek', DEMO: 'torvek-demo' },
  CRYPTO: { LIVE: 'torvek', DEMO: 'torvek-demo' },
  ZELMO: { LIVE: 'zelmo', DEMO: 'zelmo' },
  MARL: { LIVE: 'marl', DEMO: 'marl-demo' },
  KJ: { LIVE: 'kj', DEMO: 'kj-demo' },
  PT: { LIVE: 'kpt', DEMO: 'kpt' },
};

const tags: Partial<Record<AccountType, string[]>> = { CRYPTO: ['PAXOS'], KGM: ['KGM'] };

type AccountFlags = { closeOnly?: boolean; disabled?: boolean };
type Row = [displayName: string, type: AccountType, currency: string, marks?: AccountFlags];

const sampleAccounts: Row[] = [
  ['Practice USD', 'KEL', 'USD'],
  ['Live USD', 'KEL', 'USD'],
  ['Practice EUR', 'KGM', 'EUR'],
  ['Live EUR', 'KGM', 'EUR'],
  ['Practice GBP', 'ZELMO', 'GBP'],
  ['Live GBP', 'ZELMO', 'GBP'],
  ['Practice JPY', 'KJ', 'JPY'],
  ['Live JPY', 'KJ', 'JPY'],
  ['Practice SGD', 'PT', 'SGD'],
  ['Live SGD', 'PT', 'SGD'],
  ['Practice MARL', 'MARL', 'USD'],
  ['Live MARL', 'MARL', 'USD'],
  ['Practice Crypto', 'CRYPTO', 'USD'],
  ['Live Crypto', 'CRYPTO', 'USD'],
  ['Live EUR, close only', 'KEL', 'EUR', { closeOnly: true }],
  ['Practice GBP, disabled', 'KEL', 'GBP', { disabled: true }],
];

/** Additional accounts for customers in the Polish division, with their deposits. They have no trades. */
export const polishAccounts: Record<string, { currency: string; initialDeposit: number; disabled?: true }> = {
  'PL/1001': { currency: 'PLN', initialDeposit: 5000 },
  'PL/1002': { currency: 'PLN', initialDeposit: 250 },
  'PL/1003': { currency: 'PLN', initialDeposit: 99 },
  'PL/1004': { currency: 'CZK', initialDeposit: 0 },
  'PL/1005': { currency: 'PLN', initialDeposit: 0, disabled: true },
};
const polishDivisionId = 14;

export type NewAccountOptions = Pick<Account, 'displayName' | 'type' | 'currency' | 'fund'> & AccountFlags;

const spotDeskAccounts: NewAccountOptions[] = [
  { displayName: 'Practice Crypto EUR', type: 'CRYPTO', currency: 'EUR', fund: 'DEMO' },
  { displayName: 'Live Crypto, close only', type: 'CRYPTO', currency: 'USD', fund: 'LIVE', closeOnly: true },
  { displayName: 'Practice Crypto, disabled', type: 'CRYPTO', currency: 'USD', fund: 'DEMO', disabled: true },
];

/** Creates an account. The ID is based on `engineIndex` for trading engine accounts, and on `index` for others. */
function createAccount(
  { displayName, type, currency, fund, closeOnly = false, disabled = false }: NewAccountOptions,
  { division, owner = customerEngineId, index, engineIndex = 1, fundingId, openedAt }: AccountNumbering,
): Account {
  const accountDivision = type === 'KGM' ? kgmDivisionId : division;
  const engineAccount = [
    fund === 'LIVE' ? '001' : '101',
    padToThreeDigits(accountDivision),
    owner,
    padToThreeDigits(engineIndex),
  ].join('-');
  return {
    id: type === 'MARL' ? engineAccount : String(7100001 + index),
    fundingId,
    displayName,
    type,
    server: serversByAccountType[type][fund],
    tags: tags[type] ?? [],
    fund,
    currency,
    division: accountDivision,
    experience: type === 'CRYPTO' ? 'SPOT' : 'MARGIN',
    closeOnly,
    disabled,
    openedAt,
  };
}

interface AccountNumbering {
  division: number;
  /** The customer's ID in the trading engine. */
  owner?: string;
  index: number;
  engineIndex?: number;
  fundingId: number;
  openedAt: number;
}

const padToThreeDigits = (number: number) => String(number).padStart(3, '0');

/**
 * Creates the customer's next account. It is numbered after all sample accounts, even if the scene omits some of them.
 */
export function createNextAccount(
  { accounts, divisions: [division] }: User,
  options: NewAccountOptions,
  openedAt: number,
): Account {
  const additionalAccounts = accounts.filter(({ fundingId }) => fundingId > 500 + sampleAccounts.length);
  const isEngineAccount = ({ type }: Pick<Account, 'type'>) => type === 'MARL';
  return createAccount(options, {
    division: division!,
    index: sampleAccounts.length + additionalAccounts.filter((account) => !isEngineAccount(account)).length,
    engineIndex:
      2 + additionalAccounts.filter((account) => isEngineAccount(account) && account.fund === options.fund).length,
    fundingId: 501 + sampleAccounts.length + additionalAccounts.length,
    openedAt,
  });
}

/** Creates the first trading engine account for another customer. */
export const createOtherUserAccount = (
  owner: string,
  displayName: string,
  division: number,
  openedAt: number,
): Account =>
  createAccount(
    { displayName, type: 'MARL', currency: 'USD', fund: 'LIVE' },
    { division, owner, index: 0, fundingId: Number(owner), openedAt },
  );

/** Returns the 20th day of the month, 20 months before the given time. */
function getTimeTwentyMonthsBefore(time: number) {
  const date = new Date(time);
  return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - 20, 20);
}

/** Creates the app's user as a customer of the given division. */
export function createUser(
  division: number,
  {
    includesAccount,
    isStaff,
    isNewCustomer,
    spotDesk,
  }: Pick<SceneRules, 'includesAccount' | 'isStaff' | 'isNewCustomer' | 'spotDesk'>,
  at: number,
): User {
  const openedAt = isNewCustomer ? at : getTimeTwentyMonthsBefore(at);
  const accounts = sampleAccounts.map(([displayName, type, currency, flags], index): Account => {
    const fund = displayName.startsWith('Live') ? 'LIVE' : 'DEMO';
    return createAccount(
      { displayName, type, currency, fund, ...flags },
      { division, index, fundingId: 501 + index, openedAt },
    );
  });
  const user: User = {
    oneId: 'a1e5c0de-7000-4001-8000-000000000001',
    engineId: customerEngineId,
    email: isStaff ? 'alex.morgan@staff.torvek.example' : 'alex.morgan@customer.example',
    name: 'Alex Morgan',
    divisions: [division],
    canOnboardCrypto: true,
    accounts: accounts.filter(includesAccount),
  };
  if (spotDesk) {
    for (const options of spotDeskAccounts) user.accounts.push(createNextAccount(user, options, openedAt));
    for (const account of user.accounts) if (account.experience === 'SPOT') account.tags = [];
  }
  if (division !== polishDivisionId || isNewCustomer) return user;
  for (const [displayName, { currency, disabled }] of Object.entries(polishAccounts))
    user.accounts.push(
      createNextAccount(user, { displayName, type: 'ZELMO', currency, fund: 'LIVE', disabled }, openedAt),
    );
  return { ...user, accounts: user.accounts.filter(includesAccount) };
}
