/*
 * Shows a pending order for coins, with the instrument, side and price on the left and the
 * quantity and its value on the right. The footer has the expiry and the ticket number. The card
 * keeps no state: a press calls `onOrderPress`, and the caller answers by changing
 * `isButtonVisible`, which controls both the expanded state and the chevron.
 */
import { StyleSheet, View } from 'react-native';
import {
  ChevronDirection,
  DateFormat,
  DEFAULT_CRYPTO_PRECISION,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  GridBasis,
  type OrderType,
  type Side,
  useLocale,
} from '~/design-system';
import { PressableCard } from '../summary-card/PressableCard';
import { Chevron } from '../summary-card/Chevron';
import { CardFooter, CardSecondaryText, CardText, CardTitle } from '../summary-card/cardParts';
import { SideBadge } from '../summary-card/SideBadge';
import { getPendingTypeMessageKey } from './orderMessageKeys';

export type PendingCryptoOrderSummaryProps = {
  id: string;
  instrumentName: string;
  side: Side;
  orderType: OrderType;
  /**
   * Shown after the order type and "@", without a currency.
   */
  price: number;
  /** Number of decimal places for the price. */
  precision?: number;
  /** Number of coins. */
  cryptoQuantity: number;
  /**
   * Number of decimal places for `cryptoQuantity`. Falls back to the default for coins, not to
   * `precision`.
   */
  cryptoPrecision?: number;
  /**
   * Unit shown after the quantity.
   */
  cryptoSymbol: string;
  /** Value of the coins at the order's price. */
  currencyQuantity: number;
  /** Currency of `price` and `currencyQuantity`. */
  currency: string;
  /**
   * Without a date, the footer shows the "no expiry" text and omits the time.
   */
  expiryDate?: number | string | null;
  onOrderPress: () => void;
  /** Whether the order's actions are visible below the card. */
  isButtonVisible: boolean;
};

/** Card for a pending order in a spot account. */
export function PendingCryptoOrderSummary(order: PendingCryptoOrderSummaryProps) {
  const { lang, num, date } = useLocale();
  // With an expiry, the date and the time are formatted as two separate texts, so the footer can
  // place them independently. The check for the time uses `!!`, so that a value of 0 isn't
  // rendered as a bare number.
  const { expiryDate, isButtonVisible } = order;
  // `??` keeps a precision of 0, which `||` would replace with the default.
  const quantity = num(order.cryptoQuantity, order.cryptoPrecision ?? DEFAULT_CRYPTO_PRECISION);
  const price = num(order.price, order.precision ?? DEFAULT_INSTRUMENT_PRECISION);
  return (
    <PressableCard onPress={order.onOrderPress} isExpanded={isButtonVisible}>
      <View style={styles.columns}>
        <View style={styles.start}>
          <CardTitle>{order.instrumentName}</CardTitle>
          <View style={styles.line}>
            <SideBadge side={order.side} />
            <CardText>{`${lang(getPendingTypeMessageKey(order.orderType))} @ ${price}`}</CardText>
          </View>
        </View>
        <View style={styles.end}>
          <CardTitle>{`${quantity} ${order.cryptoSymbol}`}</CardTitle>
          <CardSecondaryText>{`${num(order.currencyQuantity, DEFAULT_CURRENCY_DECIMALS)} ${order.currency}`}</CardSecondaryText>
        </View>
      </View>
      <CardFooter
        end={
          <View style={styles.line}>
            <CardSecondaryText>{`${lang('ticket')}: ${order.id}`}</CardSecondaryText>
            <Chevron direction={isButtonVisible ? ChevronDirection.Up : ChevronDirection.Down} />
          </View>
        }
      >
        <CardSecondaryText>{`${lang('expires')}: ${date(expiryDate, DateFormat.DateAbrv) || lang('no_expiry')}`}</CardSecondaryText>
        {!!expiryDate && <CardSecondaryText>{date(expiryDate, DateFormat.Time)}</CardSecondaryText>}
      </CardFooter>
    </PressableCard>
  );
}

/**
 * `start` may shrink, so a long instrument name wraps instead of displacing the amounts. `line` is
 * used both for the side with the price and for the ticket number with the chevron.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: GridBasis, marginBottom: GridBasis / 2 },
  start: { flexShrink: 1, gap: GridBasis / 2 },
  end: { alignItems: 'flex-end', gap: GridBasis / 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis },
});
