/*
 * Shows one financing transaction: first the total with the balance, time and ticket, then a block
 * for each position with a row for each of its trades. The transaction comes from
 * useTransactionSelector, while the instruments query only helps to name the positions. Until
 * there is a transaction, a loading or error view takes the place of the whole screen. All amounts
 * go through SignedAmount, so they share the same rounding and colouring.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ContentColumn,
  DateFormat,
  Divider,
  Text,
  TextAlign,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system/older';
import { instrumentName } from '../engine/transactionsToMap';
import { useInstrumentsQuery } from '../engine/useInstrumentsQuery';
import { roundValue } from '../shared/formatTransactionValues';
import { LoadingOrErrorView } from '../shared/LoadingOrErrorView';
import { getSignedAmountVariant } from '../shared/getSignedAmountVariant';
import { type TransactionDetailsProps } from './OrderFill';
import { useTransactionSelector } from './useTransactionSelector';

/** Details of one day's financing, with the amounts for each position and its trades. */
export function DailyFinancing({ accountID, transactionID }: TransactionDetailsProps) {
  const { colors } = useTheme();
  const { lang, num, date } = useLocale();
  // The selector takes the transaction ID first and the account ID second, the reverse of the
  // order in the props type. Both are strings, so the compiler would not notice a swap.
  const { transaction, hasFailed, isFetching, refetch } = useTransactionSelector(transactionID, accountID);
  // The screen doesn't wait for this query. Until it has data, instrumentName receives undefined
  // as its second argument.
  const { data: instruments } = useInstrumentsQuery(accountID);
  // This return has to stay below all hooks, because React needs the same hooks in the same order
  // on every render.
  if (!transaction) return <LoadingOrErrorView hasFailed={hasFailed} isFetching={isFetching} onRetry={refetch} />;

  // Without position data the list is empty, and the screen ends after the column headings. A
  // position without trades likewise shows only its own row.
  const { financing, accountBalance, time, positionFinancings = [] } = transaction;
  return (
    <ScrollView style={{ backgroundColor: colors.backgroundPrimary }}>
      <ContentColumn>
        <View style={styles.content}>
          <SpaceBetweenRow>
            <Text role="heading" aria-level={1} size={TextSize.size18} weight={TextWeight.Bold}>
              {lang('financing')}
            </Text>
            <SignedAmount value={financing} size={TextSize.size16} weight={TextWeight.Bold} />
          </SpaceBetweenRow>
          <InfoText>{lang('balance_of_x', { amount: num(roundValue(accountBalance), 2) })}</InfoText>
          <SpaceBetweenRow>
            <InfoText>{date(time, DateFormat.DateAbrvTime)}</InfoText>
            <InfoText>{`${lang('ticket')} ${transactionID}`}</InfoText>
          </SpaceBetweenRow>
          <View style={styles.columns}>
            <SpaceBetweenRow>
              <ColumnHeading>{lang('instrument')}</ColumnHeading>
              <ColumnHeading>{lang('amount')}</ColumnHeading>
            </SpaceBetweenRow>
          </View>
          {positionFinancings.map(({ instrument, financing: positionFinancing, openTradeFinancings = [] }, index) => (
            // The list never changes, so the index is a stable key. The same instrument can occur twice.
            <View key={index} style={styles.position}>
              <Divider />
              <SpaceBetweenRow>
                <Text size={TextSize.size14} weight={TextWeight.Bold} style={styles.shrinking}>
                  {instrumentName(instrument, instruments)}
                </Text>
                <SignedAmount value={positionFinancing} />
              </SpaceBetweenRow>
              {openTradeFinancings.map(({ tradeID, financing: tradeFinancing }) => (
                <SpaceBetweenRow key={tradeID}>
                  <InfoText>{lang('trade_id_x', { id: tradeID })}</InfoText>
                  <SignedAmount value={tradeFinancing} />
                </SpaceBetweenRow>
              ))}
            </View>
          ))}
        </View>
      </ContentColumn>
    </ScrollView>
  );
}

/**
 * With two children, the first sits at the left edge and the second at the right edge. The gap
 * keeps them apart when the texts are long.
 */
const SpaceBetweenRow = ({ children }: { children: ReactNode }) => <View style={styles.ends}>{children}</View>;

/**
 * The text may shrink, because React Native doesn't shrink flex items by default and a long text
 * would push its neighbour out of the row.
 */
const InfoText = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.shrinking}>
    {children}
  </Text>
);

const ColumnHeading = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size12} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
    {children}
  </Text>
);

/**
 * The value is the unrounded decimal string from the transaction. Callers must not round it first,
 * because the colour is derived from it.
 */
type SignedAmountProps = { value: string | undefined; size?: TextSize; weight?: TextWeight };

/** The colour depends on the unrounded amount, even if it is displayed as 0. */
function SignedAmount({ value, size = TextSize.size14, weight }: SignedAmountProps) {
  // Reads the locale itself, so that callers need to pass only the amount and its text style.
  const { num } = useLocale();
  return (
    <Text size={size} weight={weight} align={TextAlign.Right} variant={getSignedAmountVariant(value)}>
      {num(roundValue(value), 2, true)}
    </Text>
  );
}

/**
 * `shrinking` belongs on the texts inside an `ends` row, not on the row itself.
 */
const styles = StyleSheet.create({
  content: { gap: 8, padding: 16 },
  columns: { marginTop: 16 },
  position: { gap: 8 },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  shrinking: { flexShrink: 1 },
});
