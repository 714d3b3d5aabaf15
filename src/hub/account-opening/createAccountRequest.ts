import { CurrencyCode } from '~/design-system/hub';
import { type HubAppEnv } from '../shell/core/bootstrap/HalvixProvider';
import { type HubDivisionConfig } from '../shell/core/division/HubDivisionConfig';
import { AccountPlatform } from './AccountPlatform';

/** Required fields in addition to the currency, which is always required. */
export const requiredFieldsByPlatform: Record<AccountPlatform, readonly ('name' | 'password')[]> = {
  [AccountPlatform.HALVIX]: ['name'],
  [AccountPlatform.MT4]: ['name', 'password'],
  [AccountPlatform.MT5]: ['password'],
};

export const supportedCreateAccountCurrencies: readonly string[] = [
  CurrencyCode.AUD,
  CurrencyCode.CAD,
  CurrencyCode.CHF,
  CurrencyCode.EUR,
  CurrencyCode.GBP,
  CurrencyCode.HKD,
  CurrencyCode.JPY,
  CurrencyCode.SGD,
  CurrencyCode.USD,
];

/** Returns the currencies available for a new account. For MT5, they depend on the division. */
export const getAccountCurrencies = (platform: AccountPlatform, appEnv: HubAppEnv, { mt5 }: HubDivisionConfig) =>
  platform === AccountPlatform.MT5 ? (mt5?.mt5Currencies?.[appEnv] ?? []) : supportedCreateAccountCurrencies;

/** Form values. `alias` and `password` are null if they are invalid. */
export type AccountFormValues = {
  alias: string | null;
  currency: string | null;
  password: string | null;
  isSpreadBetting: boolean;
  isHedging: boolean;
};

export type CreateAccountRequest = { path: 'v1/account' | 'v1/account/mt5'; body: object };

/** Returns undefined until all required fields are valid. */
export function buildCreateAccountRequest(
  platform: AccountPlatform,
  { alias, currency, password, isSpreadBetting, isHedging }: AccountFormValues,
  { leverage, currencies }: { leverage: string; currencies: readonly string[] },
): CreateAccountRequest | undefined {
  const requiredFields = requiredFieldsByPlatform[platform];
  if (!currency || !currencies.includes(currency)) return undefined;
  if (requiredFields.includes('name') && !alias) return undefined;
  if (requiredFields.includes('password') && !password) return undefined;
  if (platform === AccountPlatform.MT5) return { path: 'v1/account/mt5', body: { currency, password } };
  return {
    path: 'v1/account',
    body: {
      alias,
      currency,
      // If null, the back end chooses the leverage.
      marginRate: Number(leverage) ? 1 / Number(leverage) : null,
      isSpreadBetting,
      isHedging,
      isMt4: platform === AccountPlatform.MT4,
      password: requiredFields.includes('password') ? password : null,
    },
  };
}
