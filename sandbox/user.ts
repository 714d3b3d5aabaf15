import { type SceneRules } from './scenes';

export type AccountType = 'KGM' | 'KEL' | 'CRYPTO' | 'ZELMO' | 'MARL' | 'KJ' | 'PT';

export interface Account {
  id: string;
  /** The funding service counts the accounts by itself, and names them so. */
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
}

export interface User {
  oneId: string;
  /** The user's number in the trading engine; it is the third field of the ids of MARL accounts. */
  engineId: string;
  email: string;
  name: string;
  divisions: number[];
  accounts: Account[];
}

/** The divisions by their numbers: KC, KCAN, KAP, KEL, VOD, KAPCFD, KAU, KGM, KT. */
export const divisions = [1, 2, 3, 4, 6, 7, 11, 13, 14];

const kgmDivision = 13;
const engineId = '7000001';

/** Which server keeps the accounts of a type, for live money and for practice. */
const servers: Record<AccountType, { LIVE: string; DEMO: string }> = {
  KEL: { LIVE: 'torvek', DEMO: 'torvek-demo' },
  KGM: { LIVE: 'torvek', DEMO: 'torvek-demo' },
  CRYPTO: { LIVE: 'torvek', DEMO: 'torvek-demo' },
  ZELMO: { LIVE: 'zelmo', DEMO: 'zelmo' },
  MARL: { LIVE: 'marl', DEMO: 'marl-demo' },
  KJ: { LIVE: 'kj', DEMO: 'kj-demo' },
  PT: { LIVE: 'kpt', DEMO: 'kpt' },
};

const tags: Partial<Record<AccountType, string[]>> = { CRYPTO: ['PAXOS'], KGM: ['KGM'] };

type Row = [displayName: string, type: AccountType, currency: string, marks?: { closeOnly?: true; disabled?: true }];

const rows: Row[] = [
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

/** The sandbox's one customer, at home in the given division. */
export function createUser(division: number, { has, isStaff }: Pick<SceneRules, 'has' | 'isStaff'>): User {
  const accounts = rows.map(([displayName, type, currency, marks], index): Account => {
    const fund = displayName.startsWith('Live') ? 'LIVE' : 'DEMO';
    const own = type === 'KGM' ? kgmDivision : division;
    const engineAccount = `${fund === 'LIVE' ? '001' : '101'}-${String(own).padStart(3, '0')}-${engineId}-001`;
    return {
      id: type === 'MARL' ? engineAccount : String(7100001 + index),
      fundingId: 501 + index,
      displayName,
      type,
      server: servers[type][fund],
      tags: tags[type] ?? [],
      fund,
      currency,
      division: own,
      experience: type === 'CRYPTO' ? 'SPOT' : 'MARGIN',
      closeOnly: marks?.closeOnly ?? false,
      disabled: marks?.disabled ?? false,
    };
  });
  return {
    oneId: 'a1e5c0de-7000-4001-8000-000000000001',
    engineId,
    email: isStaff ? 'alex.morgan@staff.torvek.example' : 'alex.morgan@customer.example',
    name: 'Alex Morgan',
    divisions: [division],
    accounts: accounts.filter(has),
  };
}
