import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  DateFormat,
  DEFAULT_CURRENCY_DECIMALS,
  DEFAULT_INSTRUMENT_PRECISION,
  Divider,
  GridBasis,
  OrderStatus,
  Spinner,
  Text,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { HistoryCryptoOrderSummary } from '../../components/order-summary/HistoryCryptoOrderSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { product, sum } from '../../data/calculations/decimal';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { usePastOrderQuery } from '../../data/portfolio/usePortfolioOrders';
import { useOrderClosedTransactionsQuery } from '../../data/portfolio/useTransactions';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';
import { type PastOrderRow } from './OrdersHistory';

type Fill = { id: string; quantity?: number; executionTime?: number | null; price?: number; commission?: number };

/** A past order with everything that it was filled with. */
export function OrderHistoryDetailsModalDrawerContent({
  order: row,
  onModalClose,
}: SheetProps & { order: PastOrderRow }) {
  const { currency = '' } = useAccount();
  const { backgroundPrimary } = useTheme().colors;
  const { data: order, isError, refetch } = usePastOrderQuery(row);
  const fills = useOrderClosedTransactionsQuery(row.id);
  const retry = () => {
    if (isError) void refetch();
    if (fills.isError) void fills.refetch();
  };
  return (
    <View style={styles.sheet}>
      {order && fills.data ? (
        <ScrollView contentContainerStyle={styles.content}>
          <View style={[styles.summary, { backgroundColor: backgroundPrimary }]}>
            <Summary order={order} fills={fills.data} currency={currency} />
          </View>
          {fills.data.map((fill, index) => (
            <View key={fill.id} style={styles.content}>
              <Divider />
              <Deal
                fill={{ ...fill, executionTime: fill.creationTime }}
                place={`${index + 1}/${fills.data?.length}`}
                currency={currency}
                precision={order.instrumentDetails?.displayPrecision}
              />
            </View>
          ))}
        </ScrollView>
      ) : isError || fills.isError ? (
        <LoadFailed onRetry={retry} />
      ) : (
        <Spinner />
      )}
      <Button size={ButtonSize.Large} title="Cancel" titleVariant={TextTransform.Uppercase} onPress={onModalClose} />
    </View>
  );
}

type SummaryProps = {
  order: NonNullable<ReturnType<typeof usePastOrderQuery>['data']>;
  fills: Fill[];
  currency: string;
};

function Summary({ order, fills, currency }: SummaryProps) {
  const { instrumentDetails: coin, quantity, price } = order;
  const name = coin?.name ?? order.instrument;
  const filled = sum(...fills.map((fill) => fill.quantity ?? 0));
  const isPartial = order.status === OrderStatus.PARTIALLY_FILLED;
  return (
    <HistoryCryptoOrderSummary
      id={order.id}
      instrumentName={name}
      cryptoSymbol={name}
      orderType={order.type}
      side={TradeDirectionToPembloSide[order.direction]}
      status={order.status}
      cryptoQuantity={quantity}
      currencyQuantity={product(quantity, price)}
      price={price}
      requestedPrice={price}
      executionPrice={price}
      precision={coin?.displayPrecision}
      currency={currency}
      quoteCurrency={coin?.profitCurrency}
      fee={sum(...fills.map((fill) => fill.commission ?? 0))}
      filledAmount={isPartial ? filled : undefined}
      remainingAmount={isPartial ? sum(quantity, -filled) : undefined}
      creationDate={order.creationTime}
      executionDate={order.executionTime}
    />
  );
}

type DealProps = { fill: Fill; place: string; currency: string; precision?: number };

/** One fill of an order. */
function Deal({ fill, place, currency, precision = DEFAULT_INSTRUMENT_PRECISION }: DealProps) {
  const { lang, num, date } = useLocale();
  const { quantity = 0, price = 0, commission = 0 } = fill;
  const amount = num(quantity);
  return (
    <View>
      <Text size={TextSize.size14} weight={TextWeight.Bold}>
        {`${lang('transaction_id')} (${place}): ${fill.id}`}
      </Text>
      {[
        `${lang('x_units', { amount, count: quantity })} @ ${num(price, precision)}`,
        date(fill.executionTime, DateFormat.DateAbrvTime),
        `${lang('partial_fee')}: ${num(commission, DEFAULT_CURRENCY_DECIMALS)} ${currency}`,
      ].map((line) => (
        <Text key={line} size={TextSize.size14} variant={TextVariant.Secondary}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, gap: 2 * GridBasis, padding: 2 * GridBasis },
  content: { gap: GridBasis },
  summary: { padding: 1.5 * GridBasis, borderRadius: GridBasis },
});
