/*
 * Shows a past order's title, side, price and status in two columns, with the ticket number and
 * further details in the footer. The type, status and price come from `useFormattedPastOrder`,
 * `OrderDetails` adds the stop prices and dates, and the amounts specific to coins are formatted
 * here. Three units are involved: coins, the account currency and the quote currency.
 */
import { StyleSheet, View } from 'react-native';
import {
  DEFAULT_CRYPTO_PRECISION,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  GridBasis,
  Icon,
  IconName,
  OrderType,
  useLocale,
  useTheme,
} from '~/design-system';
import { CardFooter, CardSecondaryText, CardText, CardTitle } from '../summary-card/cardParts';
import { MainContainer } from '../summary-card/MainContainer';
import { SideBadge } from '../summary-card/SideBadge';
import { OrderDetails } from './OrderDetails';
import { type PastOrder, useFormattedPastOrder } from './useFormattedPastOrder';

export type HistoryCryptoOrderSummaryProps = PastOrder & {
  /** Quantity in coins, like `filledAmount` and `remainingAmount`. */
  cryptoQuantity: number;
  /**
   * Number of decimal places for coin amounts, separate from `precision`, which applies to prices.
   */
  cryptoPrecision?: number;
  cryptoSymbol: string;
  /** Value of the coins in the quote currency. */
  currencyQuantity?: number;
  /** Account currency. */
  currency: string;
  /** Currency of the prices. Defaults to the account currency. */
  quoteCurrency?: string;
  /**
   * In the account currency, even if `quoteCurrency` differs.
   */
  fee?: number;
  filledAmount?: number;
  remainingAmount?: number;
  /**
   * Shown in the quote currency with the decimal places of a price.
   */
  requestedPrice?: number;
  /** Whether to show a chevron that indicates more details. */
  isExpandable?: boolean;
};

/** Card for a past order in a spot account. */
export function HistoryCryptoOrderSummary(order: HistoryCryptoOrderSummaryProps) {
  const { lang, num } = useLocale();
  const { fontSecondary } = useTheme().colors;
  const { orderTypeT, statusT, priceT } = useFormattedPastOrder(order);
  // The defaults only replace undefined, so a precision of 0 is kept.
  const { cryptoPrecision = DEFAULT_CRYPTO_PRECISION, precision = DEFAULT_INSTRUMENT_PRECISION } = order;
  const { cryptoSymbol, currency, quoteCurrency = currency } = order;
  // Used alone for market orders. Other types get the formatted type in front.
  const title = `${num(order.cryptoQuantity, cryptoPrecision)} ${order.instrumentName}`;
  // Message key, amount, decimal places and unit of each optional footer entry, in display order.
  // `as const` keeps the keys as literal types, which `lang` needs. An amount of 0 is still shown,
  // for example a fee of 0, because the footer checks for a number instead of a truthy value.
  const amounts = [
    ['fee', order.fee, DEFAULT_CURRENCY_DECIMALS, currency],
    ['filled_amount', order.filledAmount, cryptoPrecision, cryptoSymbol],
    ['remaining_amount', order.remainingAmount, cryptoPrecision, cryptoSymbol],
    ['requested_price', order.requestedPrice, precision, quoteCurrency],
  ] as const;
  return (
    <MainContainer>
      <View style={styles.columns}>
        <View style={styles.start}>
          <CardTitle>{order.orderType === OrderType.Market ? title : `${orderTypeT} ${title}`}</CardTitle>
          <View style={styles.side}>
            <SideBadge side={order.side} />
            <CardText>{`@ ${priceT}`}</CardText>
          </View>
        </View>
        <View style={styles.end}>
          <CardText>{statusT}</CardText>
          {!!order.currencyQuantity && (
            <CardSecondaryText>{`${num(order.currencyQuantity, DEFAULT_CURRENCY_DECIMALS)} ${quoteCurrency}`}</CardSecondaryText>
          )}
          {order.isExpandable && <Icon name={IconName.ChevronRight} color={fontSecondary} />}
        </View>
      </View>
      <CardFooter end={<CardSecondaryText>{`${lang('ticket')} ${order.id}`}</CardSecondaryText>}>
        <OrderDetails {...order} />
        {amounts.map(
          ([key, amount, decimals, unit]) =>
            typeof amount === 'number' && (
              <CardSecondaryText key={key}>{`${lang(key)}: ${num(amount, decimals)} ${unit}`}</CardSecondaryText>
            ),
        )}
      </CardFooter>
    </MainContainer>
  );
}

/**
 * `flexShrink` lets a long title wrap instead of pushing the status column out of the card.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: GridBasis },
  start: { flexShrink: 1 },
  side: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: GridBasis,
    marginVertical: GridBasis / 2,
  },
  end: { alignItems: 'flex-end' },
});
