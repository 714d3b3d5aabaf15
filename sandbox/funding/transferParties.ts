import type { Account } from '../world/user';

/** Where money comes from or goes to. */
export interface TransferParty {
  /** Its kind, as the funding history tells it. */
  discriminator: string;
  name: string;
  /** The broker's id of an account, whose books the money then passes. */
  accountId?: string;
  /** The id of a card or a bank account. */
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

/** The app splits the name again: bank, number, currency. */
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

/** A processor's short names of card brands, as people know them. */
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
