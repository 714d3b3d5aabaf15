import type { Account } from '../world/user';

export interface TransferParty {
  /** Type of sender or recipient in the funding history. */
  discriminator: string;
  name: string;
  /** Account ID at the broker. If set, the payment is recorded in the account's transactions. */
  accountId?: string;
  /** Card or bank account ID. */
  id?: string;
}

const accountDiscriminators: Partial<Record<Account['type'], string>> = {
  MARL: 'torvek_ng',
  CRYPTO: 'torvek_mt5_paxos',
};

export const getAccountDiscriminator = ({ type }: Account) => accountDiscriminators[type] ?? 'torvek_one';

export const createAccountParty = (account: Account): TransferParty => ({
  discriminator: getAccountDiscriminator(account),
  name: account.displayName,
  accountId: account.id,
});

/** The app parses the bank, account number and currency from the party's name. */
export const createBankParty = (bank: {
  id: string;
  name: string;
  number: string;
  currency: string;
}): TransferParty => ({
  discriminator: 'bank',
  name: `${bank.name}#****${bank.number.slice(-4)}#${bank.currency}`,
  id: bank.id,
});

/** Full card brand names by the processor's short name. */
const cardBrandNames: Record<string, string> = { master: 'Mastercard', visa: 'Visa', amex: 'American Express' };

export const createCardParty = (card: {
  id?: string;
  brand: string;
  lastFour: string;
  discriminator: string;
}): TransferParty => ({
  discriminator: card.discriminator,
  name: `${cardBrandNames[card.brand] ?? card.brand} ${card.lastFour}`,
  id: card.id,
});
