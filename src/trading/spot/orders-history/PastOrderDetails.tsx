/*
 * Renders the detail sheet of one past order: a summary on top, then a block for each fill. It
 * needs both the order and its fills; until they are there it shows a spinner, or a retry screen
 * if loading has failed. The fee, filled amount and remaining amount are added up from the fills
 * and merged into the summary's props. The Cancel button sits outside these cases, so the sheet
 * can be closed in each of them.
 */
import { type ComponentProps } from 'react';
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
import { addDecimals } from '../../data/calculations/decimal';
import { LoadFailed } from '../../screen-kit/navigation/LoadFailed';

/**
 * Everything but the ID is optional, so the code below has to supply a fallback wherever it reads
 * a fill.
 */
type Fill = { id: string; quantity?: number; executionTime?: number | null; price?: number; commission?: number };

/**
 * The omitted props are the ones this component supplies itself: the currency comes from the
 * account and the amounts from the fills.
 */
type Props = {
  /** Undefined until the order has been loaded. */
  order?: Omit<
    ComponentProps<typeof HistoryCryptoOrderSummary>,
    'currency' | 'fee' | 'filledAmount' | 'remainingAmount'
  >;
  /**
   * Undefined means not loaded yet. An empty array counts as loaded and shows the summary without
   * any fill below it.
   */
  fills?: Fill[];
  /**
   * Only matters while the order or the fills are missing; data that is already there is still
   * shown after a failure.
   */
  hasFailed: boolean;
  onRetry: () => void;
  onModalClose: () => void;
};

/** Shows a past order with all of its fills. Works with data from the gateway and the GraphQL service. */
export function PastOrderDetails({ order, fills, hasFailed, onRetry, onModalClose }: Props) {
  const { currency = '' } = useAccount();
  const { backgroundPrimary } = useTheme().colors;
  return (
    <View style={styles.sheet}>
      {order && fills ? (
        <ScrollView contentContainerStyle={styles.content}>
          <View style={[styles.summary, { backgroundColor: backgroundPrimary }]}>
            <HistoryCryptoOrderSummary {...order} {...summariseFills(order, fills)} currency={currency} />
          </View>
          {fills.map((fill, index) => (
            <View key={fill.id} style={styles.content}>
              <Divider />
              <FillDetails fill={fill} position={`${index + 1}/${fills.length}`} currency={currency} />
            </View>
          ))}
        </ScrollView>
      ) : hasFailed ? (
        <LoadFailed onRetry={onRetry} />
      ) : (
        <Spinner />
      )}
      <Button size={ButtonSize.Large} title="Cancel" titleVariant={TextTransform.Uppercase} onPress={onModalClose} />
    </View>
  );
}

/** Returns the totals of all fills. The filled and remaining amounts are only relevant for partially filled orders. */
function summariseFills({ status, cryptoQuantity }: NonNullable<Props['order']>, fills: Fill[]) {
  const fee = addDecimals(...fills.map(({ commission }) => commission ?? 0));
  // For any other status the two amounts are left out of the result, so spreading it into the
  // summary adds nothing but the fee.
  if (status !== OrderStatus.PARTIALLY_FILLED) return { fee };
  const filledAmount = addDecimals(...fills.map(({ quantity }) => quantity ?? 0));
  // An order for 300 coins with fills that add up to 250 has 50 remaining.
  return { fee, filledAmount, remainingAmount: addDecimals(cryptoQuantity, -filledAmount) };
}

/**
 * The position counts from one, for example "2/5" for the second of five fills.
 */
type FillDetailsProps = { fill: Fill; position: string; currency: string };

function FillDetails({ fill, position, currency }: FillDetailsProps) {
  const { lang, num, date } = useLocale();
  const { quantity = 0, price = 0, commission = 0 } = fill;
  // The formatted text is what the user reads, while the raw quantity goes to the translation as
  // its count.
  const amount = num(quantity);
  return (
    <View>
      <Text size={TextSize.size14} weight={TextWeight.Bold}>
        {`${lang('transaction_id')} (${position}): ${fill.id}`}
      </Text>
      {[
        `${lang('x_units', { amount, count: quantity })} @ ${num(price, DEFAULT_INSTRUMENT_PRECISION)}`,
        date(fill.executionTime, DateFormat.DateAbrvTime) || '-',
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
