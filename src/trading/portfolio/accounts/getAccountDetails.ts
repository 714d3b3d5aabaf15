import { type TradingAccountType } from '~/app-shell/trading-config';
import { type LocaleRecord, type MessageKey } from '~/design-system';
import { type AccountCardAccount } from './buildAccountCardData';

type Row = {
  label: MessageKey;
  field: keyof AccountCardAccount;
  /** Only a selected account shows it. */
  isHidden?: true;
};

const rowsWithMarginLevel: Row[] = [
  { label: 'equity', field: 'netAssetValue' },
  { label: 'balance', field: 'balance', isHidden: true },
  { label: 'margin', field: 'marginUsed', isHidden: true },
  { label: 'free_margin', field: 'marginAvailable' },
  { label: 'margin_level', field: 'marginPercent' },
];

/** The figures of each kind of account, from top to bottom. */
const rows: Partial<Record<TradingAccountType, Row[]>> = {
  MARL: [
    { label: 'nav', field: 'netAssetValue' },
    { label: 'balance', field: 'balance', isHidden: true },
    { label: 'margin_used', field: 'marginUsed', isHidden: true },
    { label: 'margin_available_up', field: 'marginAvailable', isHidden: true },
  ],
  KGM: [
    { label: 'equity', field: 'netAssetValue' },
    { label: 'balance', field: 'balance', isHidden: true },
    { label: 'credit', field: 'credit' },
    { label: 'margin', field: 'marginUsed', isHidden: true },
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

/** The figures below the name of an account, written out. */
export function getAccountDetails(
  account: AccountCardAccount,
  isOpen: boolean,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
): AccountDetail[] {
  const shown = (account.accountType && rows[account.accountType]) ?? [];
  return shown
    .filter(({ isHidden }) => isOpen || !isHidden)
    .map(({ label, field }) => {
      const figure = account[field] as number | undefined;
      const text = num(figure, 2) || MISSING_VALUE;
      const isLevel = field === 'marginPercent';
      return {
        label: label === 'nav' ? lang(label).toUpperCase() : lang(label),
        value: isLevel ? (Number(figure) > 0 ? `${text}%` : MISSING_VALUE) : text,
        hasAlert: isLevel && Boolean(account.marginAlert),
      };
    });
}
