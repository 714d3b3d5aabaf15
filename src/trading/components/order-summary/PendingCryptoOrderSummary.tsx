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
import { CardButton } from '../summary-card/CardButton';
import { Chevron } from '../summary-card/Chevron';
import { Detail, Fact, Foot, Title } from '../summary-card/lines';
import { SideBadge } from '../summary-card/SideBadge';
import { waitingKeyOf } from './orderTexts';

export type PendingCryptoOrderSummaryProps = {
  id: string;
  instrumentName: string;
  side: Side;
  orderType: OrderType;
  price: number;
  /** Decimals of the price. */
  precision?: number;
  /** In coins. */
  cryptoQuantity: number;
  cryptoPrecision?: number;
  cryptoSymbol: string;
  /** What they are worth at the order's price. */
  currencyQuantity: number;
  /** That of the price. */
  currency: string;
  expiryDate?: number | string | null;
  onOrderPress: () => void;
  /** The order's actions show below the card. */
  isButtonVisible: boolean;
};

/** A pending order of a spot account. */
export function PendingCryptoOrderSummary(order: PendingCryptoOrderSummaryProps) {
  const { lang, num, date } = useLocale();
  const { expiryDate, isButtonVisible } = order;
  const quantity = num(order.cryptoQuantity, order.cryptoPrecision ?? DEFAULT_CRYPTO_PRECISION);
  const price = num(order.price, order.precision ?? DEFAULT_INSTRUMENT_PRECISION);
  return (
    <CardButton onPress={order.onOrderPress} isExpanded={isButtonVisible}>
      <View style={styles.columns}>
        <View style={styles.start}>
          <Title>{order.instrumentName}</Title>
          <View style={styles.line}>
            <SideBadge side={order.side} />
            <Fact>{`${lang(waitingKeyOf(order.orderType))} @ ${price}`}</Fact>
          </View>
        </View>
        <View style={styles.end}>
          <Title>{`${quantity} ${order.cryptoSymbol}`}</Title>
          <Detail>{`${num(order.currencyQuantity, DEFAULT_CURRENCY_DECIMALS)} ${order.currency}`}</Detail>
        </View>
      </View>
      <Foot
        end={
          <View style={styles.line}>
            <Detail>{`${lang('ticket')}: ${order.id}`}</Detail>
            <Chevron direction={isButtonVisible ? ChevronDirection.Up : ChevronDirection.Down} />
          </View>
        }
      >
        <Detail>{`${lang('expires')}: ${date(expiryDate, DateFormat.DateAbrv) || lang('no_expiry')}`}</Detail>
        {!!expiryDate && <Detail>{date(expiryDate, DateFormat.Time)}</Detail>}
      </Foot>
    </CardButton>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: GridBasis, marginBottom: GridBasis / 2 },
  start: { flexShrink: 1, gap: GridBasis / 2 },
  end: { alignItems: 'flex-end', gap: GridBasis / 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: GridBasis },
});
