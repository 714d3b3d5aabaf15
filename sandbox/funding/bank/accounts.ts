import { NotFoundError } from '../../broker/accountBooks';
import { defineSceneState, type World } from '../../world/world';
import { getFundingConfig, getFundingUser } from '../fundingCustomer';
import { createBankParty, type TransferParty } from '../transferParties';
import { registeredBanks, type Bank } from './registeredBanks';

export type BankAccountStatus = 'e_verified' | 'confirmed' | 'unconfirmed' | 'disabled';

/** Metadata of a bank statement. The file itself isn't stored. */
export interface BankStatementInfo {
  name: string;
  size: number;
}

export interface BankAccount {
  account_id: number;
  status: BankAccountStatus;
  currency: string;
  bank: Bank;
  account_number: string;
  /** "plaid" if the account was linked through Plaid. */
  discriminator: 'bank' | 'plaid';
  /**
   * Last digits of the account number that the customer knows. `account_number` may end in different digits. Only set
   * for linked accounts, like `institution_id`.
   */
  mask?: string;
  institution_id?: string;
  /** ID of the bank login, which can expire. */
  item_id?: string;
  branch_code?: string;
  bank_account_type?: string;
  party: { full_name: string };
  user_id: string;
  account_statements: BankStatementInfo[];
}

type Row = [id: number, bank: Bank, currency: string, status: BankAccountStatus, number: string];

const fenlandBank: Bank = {
  name: 'Fenland Bank',
  identifier: '183464',
  identifier_type: 'sort_code',
  bank_type: 'custom',
  address: { address1: '2 Market Square', city: 'Ely', country_code: 'GB' },
};

/** Bank accounts that the customer already has when the scene starts. */
const sampleBankAccounts: Row[] = [
  [3, registeredBanks.harbour, 'USD', 'disabled', '5550100003'],
  [4, fenlandBank, 'GBP', 'confirmed', '55510004'],
  [5, registeredBanks.harbour, 'USD', 'confirmed', '5550100005'],
  [6, registeredBanks.straits, 'SGD', 'confirmed', '5550100006'],
  [7, registeredBanks.elbe, 'EUR', 'confirmed', 'DE64500500005554440007'],
  [8, registeredBanks.prairie, 'USD', 'e_verified', '5550100008'],
  [9, registeredBanks.harbour, 'USD', 'unconfirmed', '5550100009'],
];

const linkedAccountFields = {
  discriminator: 'plaid',
  institution_id: 'ins_100',
  item_id: 'item-8',
  mask: '0008',
} as const;

export class BankAccountStore {
  private accounts: BankAccount[];
  private lastId = 9;

  constructor(private readonly world: World) {
    const { rules } = world.scene;
    const availableRows = sampleBankAccounts.filter(
      ([id]) => id !== 8 || getFundingConfig(world).bankAccounts?.isPlaidEnabled,
    );
    this.accounts = rules.isNewCustomer ? [] : availableRows.map((row) => this.createFromRow(row));
  }

  /** Returns the customer's bank accounts. Accounts added for another user are hidden. */
  list() {
    return this.accounts.filter(({ user_id }) => user_id === this.customerId);
  }

  find(id: unknown) {
    return this.list().find(({ account_id }) => String(account_id) === String(id as string));
  }

  get(id: string) {
    const account = this.find(id);
    if (!account) throw new NotFoundError(`There is no bank account ${id}`);
    return account;
  }

  isOnFile({ bank, account_number, user_id }: Pick<BankAccount, 'bank' | 'account_number' | 'user_id'>) {
    return this.accounts.some(
      (account) =>
        account.user_id === user_id &&
        account.bank.identifier === bank.identifier &&
        account.account_number.toUpperCase() === account_number.toUpperCase(),
    );
  }

  add(account: Omit<BankAccount, 'account_id'>): BankAccount {
    const added = { account_id: ++this.lastId, ...account };
    this.accounts.push(added);
    return added;
  }

  /**
   * Replaces all accounts. Omitted fields are copied from the sample account with the same ID, or from the last sample
   * account.
   */
  replace(records: (Partial<BankAccount> & { account_id: number })[]) {
    this.accounts = records.map((record) => {
      const row = sampleBankAccounts.find(([id]) => id === record.account_id) ?? sampleBankAccounts.at(-1)!;
      return { ...this.createFromRow(row), ...record };
    });
    this.lastId = Math.max(this.lastId, ...records.map(({ account_id }) => account_id));
  }

  private get customerId() {
    return String(getFundingUser(this.world).user_id);
  }

  private createFromRow([account_id, bank, currency, status, account_number]: Row): BankAccount {
    return {
      account_id,
      status,
      currency,
      bank,
      account_number,
      discriminator: 'bank',
      ...(account_id === 8 && linkedAccountFields),
      ...(bank.identifier_type === 'aba' && { bank_account_type: 'checking' }),
      party: { full_name: this.world.user.name },
      user_id: this.customerId,
      account_statements: status === 'confirmed' ? [{ name: 'statement.pdf', size: 48_213 }] : [],
    };
  }
}

export const getBankAccounts = defineSceneState((world) => new BankAccountStore(world));

export function buildBankAccountResponse({
  user_id: _owner,
  item_id: _login,
  account_statements: _statements,
  ...response
}: BankAccount) {
  return response;
}

export const createBankAccountParty = ({ account_id, account_number, bank, currency }: BankAccount): TransferParty =>
  createBankParty({ id: String(account_id), name: bank.name, number: account_number, currency });
