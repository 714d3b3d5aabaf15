import { DEFAULT_CRYPTO_PRECISION } from '~/design-system';
import { multiplyDecimals } from '../../data/calculations/decimal';
import { getCurrencyAndUnitValues, numberFixedDecimals } from '../../data/calculations/orderUtilities';
import { type UnitToCurrencyField } from '../../data/enumerations/trading';

/** Size of an order in coins, and its value in the account's currency. */
export type CoinsAndCash = {
  coins?: number;
  cash?: number;
  /**
   * Field that the user has edited: `UNIT` for the coins or `CURRENCY` for the cash. The other value is calculated from
   * it. If undefined, neither is recalculated.
   */
  source?: UnitToCurrencyField;
};

type Market = {
  /** Price of the order, or the market price if the order has none. */
  price?: number;
  /** Units of the account's currency per unit of the quote currency. */
  homeRate?: number;
  contractSize?: number;
  /** Decimal places of the cash amount. */
  displayPrecision?: number;
};

/** Returns the size in coins and in cash. If a value can't be calculated yet, it stays the same. */
export function calculateCoinsAndCash({ coins, cash, source }: CoinsAndCash, market: Market): CoinsAndCash {
  const enteredValue = source === 'CURRENCY' ? cash : coins;
  if (!source) return { coins, cash };
  // If the user clears a field, the other one must be cleared, too. Otherwise, it would keep the value that was
  // calculated before the last digit was deleted, and the order would use that value.
  if (!enteredValue) return source === 'CURRENCY' ? { cash, source } : { coins, source };

  const { price, homeRate, contractSize = 1, displayPrecision } = market;
  if (!price || !homeRate) return { coins, cash, source };
  const pair = getCurrencyAndUnitValues(source, enteredValue, multiplyDecimals(price, contractSize), 1 / homeRate);
  return source === 'CURRENCY'
    ? { source, cash, coins: numberFixedDecimals(pair.unitToCurrencyUnitField, DEFAULT_CRYPTO_PRECISION) ?? undefined }
    : { source, coins, cash: numberFixedDecimals(pair.unitToCurrencyCurrencyField, displayPrecision) ?? undefined };
}
