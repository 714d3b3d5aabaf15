/*
 * Turns card data into the labelled values of an account card. A table gives the ordered rows for
 * an account type, each pairing a message key with a card field. `getAccountDetails` picks the
 * rows by type, drops those hidden on a collapsed card and formats the rest. A new row also needs
 * its field to be filled by `buildAccountCardData`.
 */
import { type TradingAccountType } from '~/app-shell/trading-config';
import { type LocaleRecord, type MessageKey } from '~/design-system';
import { type AccountCardAccount } from './buildAccountCardData';

type Row = {
  label: MessageKey;
  /**
   * Must name a numeric field. The type would also allow text fields such as `currency`, but the
   * value is cast to a number before formatting.
   */
  field: keyof AccountCardAccount;
  /** Whether the row is hidden while the card is collapsed. */
  isExpandedOnly?: true;
};

/**
 * Shared by KEL and ZELMO, so a change affects both. KGM has its own list because it also shows
 * credit.
 */
const rowsWithMarginLevel: Row[] = [
  { label: 'equity', field: 'netAssetValue' },
  { label: 'balance', field: 'balance', isExpandedOnly: true },
  { label: 'margin', field: 'marginUsed', isExpandedOnly: true },
  { label: 'free_margin', field: 'marginAvailable' },
  { label: 'margin_level', field: 'marginPercent' },
];

/** Rows of the account card for each account type, from top to bottom. */
const rows: Partial<Record<TradingAccountType, Row[]>> = {
  MARL: [
    { label: 'nav', field: 'netAssetValue' },
    { label: 'balance', field: 'balance', isExpandedOnly: true },
    { label: 'margin_used', field: 'marginUsed', isExpandedOnly: true },
    { label: 'margin_available_up', field: 'marginAvailable', isExpandedOnly: true },
  ],
  KGM: [
    { label: 'equity', field: 'netAssetValue' },
    { label: 'balance', field: 'balance', isExpandedOnly: true },
    { label: 'credit', field: 'credit' },
    { label: 'margin', field: 'marginUsed', isExpandedOnly: true },
    { label: 'free_margin', field: 'marginAvailable' },
    { label: 'margin_level', field: 'marginPercent' },
  ],
  CRYPTO: [
    { label: 'nav', field: 'netAssetValue' },
    { label: 'cash_balance', field: 'balance' },
    { label: 'crypto_balance', field: 'cryptoBalance' },
  ],
  KEL: rowsWithMarginLevel,
  ZELMO: rowsWithMarginLevel,
};

export type AccountDetail = { label: string; value: string; hasAlert: boolean };

const MISSING_VALUE = '-';

/** Returns the labels and formatted values below the account's name. */
export function getAccountDetails(
  account: AccountCardAccount,
  isExpanded: boolean,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
): AccountDetail[] {
  // A missing type, or one without rows such as PT, gives an empty list.
  const accountRows = (account.accountType && rows[account.accountType]) ?? [];
  return accountRows
    .filter(({ isExpandedOnly }) => isExpanded || !isExpandedOnly)
    .map(({ label, field }) => {
      const amount = account[field] as number | undefined;
      // Only an empty string is replaced by the dash. An amount of 0 formatted as `0.00` is kept.
      const formattedAmount = num(amount, 2) || MISSING_VALUE;
      const isMarginLevel = field === 'marginPercent';
      // A margin level of 153.456 becomes `153.46%`, while 0 or undefined gives a dash, because
      // `Number(undefined)` is NaN and not above 0. The `nav` label is upper-cased after
      // translation.
      return {
        label: label === 'nav' ? lang(label).toUpperCase() : lang(label),
        value: isMarginLevel ? (Number(amount) > 0 ? `${formattedAmount}%` : MISSING_VALUE) : formattedAmount,
        hasAlert: isMarginLevel && Boolean(account.marginAlert),
      };
    });
}
