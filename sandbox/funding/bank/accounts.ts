import { Unknown } from '../../broker/books';
import { perScene, type World } from '../../world/world';
import { configOf, userOf } from '../customer';
import { bankParty, type Party } from '../parties';
import { banks, type Bank } from './registry';

export type BankAccountStatus = 'e_verified' | 'confirmed' | 'unconfirmed' | 'disabled';

/** Of a statement only this is kept. */
export interface Statement {
  name: string;
  size: number;
}

export interface BankAccount {
  account_id: number;
  status: BankAccountStatus;
  currency: string;
  bank: Bank;
  account_number: string;
  /** "plaid" when it came by the bank link. */
  discriminator: 'bank' | 'plaid';
  /** What the bank link tells of the number, and of the bank. */
  mask?: string;
  institution_id?: string;
  /** Names the login at the bank, which may run out. */
  item_id?: string;
  branch_code?: string;
  bank_account_type?: string;
  party: { full_name: string };
  user_id: string;
  account_statements: Statement[];
}

type Row = [id: number, bank: Bank, currency: string, status: BankAccountStatus, number: string];

const fenland: Bank = {
  name: 'Fenland Bank',
  identifier: '183464',
  identifier_type: 'sort_code',
  bank_type: 'custom',
  address: { address1: '2 Market Square', city: 'Ely', country_code: 'GB' },
};

/** The bank accounts that the customer has added in the weeks before. */
const rows: Row[] = [
  [3, banks.harbour, 'USD', 'disabled', '5550100003'],
  [4, fenland, 'GBP', 'confirmed', '55510004'],
  [5, banks.harbour, 'USD', 'confirmed', '5550100005'],
  [6, banks.straits, 'SGD', 'confirmed', '5550100006'],
  [7, banks.elbe, 'EUR', 'confirmed', 'DE64500500005554440007'],
  [8, banks.prairie, 'USD', 'e_verified', '5550100008'],
  [9, banks.harbour, 'USD', 'unconfirmed', '5550100009'],
];

const linked = { discriminator: 'plaid', institution_id: 'ins_100', item_id: 'item-8', mask: '0008' } as const;

/** The customer's bank accounts, and how they become more. */
export class BankAccounts {
  private accounts: BankAccount[];
  private last = 9;

  constructor(private readonly world: World) {
    const { rules } = world.scene;
    const offered = rows.filter(([id]) => id !== 8 || configOf(world).bankAccounts?.isPlaidEnabled);
    this.accounts = rules.newCustomer ? [] : offered.map((row) => this.fromRow(row));
  }

  /** Of the customer; accounts made for somebody else stay out of sight. */
  list() {
    return this.accounts.filter(({ user_id }) => user_id === this.customer);
  }

  find(id: unknown) {
    return this.list().find(({ account_id }) => String(account_id) === String(id as string));
  }

  get(id: string) {
    const account = this.find(id);
    if (!account) throw new Unknown(`There is no bank account ${id}`);
    return account;
  }

  isOnFile({ bank, account_number, user_id }: Pick<BankAccount, 'bank' | 'account_number' | 'user_id'>) {
    return this.accounts.some(
      (one) =>
        one.user_id === user_id &&
        one.bank.identifier === bank.identifier &&
        one.account_number.toUpperCase() === account_number.toUpperCase(),
    );
  }

  add(account: Omit<BankAccount, 'account_id'>): BankAccount {
    const added = { account_id: ++this.last, ...account };
    this.accounts.push(added);
    return added;
  }

  /** Takes the place of all; what a record leaves out is as in the everyday account of its number. */
  replace(records: (Partial<BankAccount> & { account_id: number })[]) {
    this.accounts = records.map((record) => {
      const row = rows.find(([id]) => id === record.account_id) ?? rows.at(-1)!;
      return { ...this.fromRow(row), ...record };
    });
    this.last = Math.max(this.last, ...records.map(({ account_id }) => account_id));
  }

  private get customer() {
    return String(userOf(this.world).user_id);
  }

  private fromRow([account_id, bank, currency, status, account_number]: Row): BankAccount {
    return {
      account_id,
      status,
      currency,
      bank,
      account_number,
      discriminator: 'bank',
      ...(account_id === 8 && linked),
      ...(bank.identifier_type === 'aba' && { bank_account_type: 'checking' }),
      party: { full_name: this.world.user.name },
      user_id: this.customer,
      account_statements: status === 'confirmed' ? [{ name: 'statement.pdf', size: 48_213 }] : [],
    };
  }
}

export const bankAccountsOf = perScene((world) => new BankAccounts(world));

/** As the app is told of it. */
export function tellAccount({
  user_id: _owner,
  item_id: _login,
  account_statements: _statements,
  ...told
}: BankAccount) {
  return told;
}

/** As a side of a transfer. */
export const partyOf = ({ account_id, account_number, bank, currency }: BankAccount): Party =>
  bankParty({ id: String(account_id), name: bank.name, number: account_number, currency });
