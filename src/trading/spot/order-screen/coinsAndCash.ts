import { DEFAULT_CRYPTO_PRECISION } from '~/design-system';
import { multiplyDecimals } from '../../data/calculations/decimal';
import { getCurrencyAndUnitValues, numberFixedDecimals } from '../../data/calculations/orderUtilities';
import { type UnitToCurrencyField } from '../../data/enumerations/trading';

/** The size of an order in coins, and what they are worth in the account's currency. */
export type CoinsAndCash = {
  coins?: number;
  cash?: number;
  /** Which of them is being entered: the other one follows. Without one both stand still. */
  source?: UnitToCurrencyField;
};

type Market = {
  /** Of the order, else of the market. */
  price?: number;
  /** The account's currency per unit of the quote currency. */
  homeRate?: number;
  contractSize?: number;
  /** Decimals of the cash. */
  displayPrecision?: number;
};

/** Both figures as they stand now. What can't be worked out yet stays as it was. */
export function calculateCoinsAndCash({ coins, cash, source }: CoinsAndCash, market: Market): CoinsAndCash {
  const enteredValue = source === 'CURRENCY' ? cash : coins;
  if (!source) return { coins, cash };
  // An empty field has no counterpart, or the last digit that was deleted would still be ordered.
  if (!enteredValue) return source === 'CURRENCY' ? { cash, source } : { coins, source };

  const { price, homeRate, contractSize = 1, displayPrecision } = market;
  if (!price || !homeRate) return { coins, cash, source };
  const pair = getCurrencyAndUnitValues(source, enteredValue, multiplyDecimals(price, contractSize), 1 / homeRate);
  return source === 'CURRENCY'
    ? { source, cash, coins: numberFixedDecimals(pair.unitToCurrencyUnitField, DEFAULT_CRYPTO_PRECISION) ?? undefined }
    : { source, coins, cash: numberFixedDecimals(pair.unitToCurrencyCurrencyField, displayPrecision) ?? undefined };
}
