import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Column,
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
import { roundValue } from '../shared/figures';
import { LoadState } from '../shared/LoadState';
import { signVariant } from '../shared/signVariant';
import { type TransactionDetailsProps } from './OrderFill';
import { useTransactionSelector } from './useTransactionSelector';

/** What one night's financing was made of: the account's positions and their trades. */
export function DailyFinancing({ accountID, transactionID }: TransactionDetailsProps) {
  const { colors } = useTheme();
  const { lang, num, date } = useLocale();
  const { transaction, hasFailed, isFetching, refetch } = useTransactionSelector(transactionID, accountID);
  const { data: instruments } = useInstrumentsQuery(accountID);
  if (!transaction) return <LoadState hasFailed={hasFailed} isFetching={isFetching} onRetry={refetch} />;

  const { financing, accountBalance, time, positionFinancings = [] } = transaction;
  return (
    <ScrollView style={{ backgroundColor: colors.backgroundPrimary }}>
      <Column>
        <View style={styles.content}>
          <Ends>
            <Text role="heading" aria-level={1} size={TextSize.size18} weight={TextWeight.Bold}>
              {lang('financing')}
            </Text>
            <Money value={financing} size={TextSize.size16} weight={TextWeight.Bold} />
          </Ends>
          <InfoText>{lang('balance_of_x', { amount: num(roundValue(accountBalance), 2) })}</InfoText>
          <Ends>
            <InfoText>{date(time, DateFormat.DateAbrvTime)}</InfoText>
            <InfoText>{`${lang('ticket')} ${transactionID}`}</InfoText>
          </Ends>
          <View style={styles.columns}>
            <Ends>
              <ColumnTitle>{lang('instrument')}</ColumnTitle>
              <ColumnTitle>{lang('amount')}</ColumnTitle>
            </Ends>
          </View>
          {positionFinancings.map(({ instrument, financing: ofPosition, openTradeFinancings = [] }, index) => (
            // The list is never changed, and an instrument may stand in it twice.
            <View key={index} style={styles.position}>
              <Divider />
              <Ends>
                <Text size={TextSize.size14} weight={TextWeight.Bold} style={styles.shrinking}>
                  {instrumentName(instrument, instruments)}
                </Text>
                <Money value={ofPosition} />
              </Ends>
              {openTradeFinancings.map(({ tradeID, financing: ofTrade }) => (
                <Ends key={tradeID}>
                  <InfoText>{lang('trade_id_x', { id: tradeID })}</InfoText>
                  <Money value={ofTrade} />
                </Ends>
              ))}
            </View>
          ))}
        </View>
      </Column>
    </ScrollView>
  );
}

const Ends = ({ children }: { children: ReactNode }) => <View style={styles.ends}>{children}</View>;

const InfoText = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.shrinking}>
    {children}
  </Text>
);

const ColumnTitle = ({ children }: { children: ReactNode }) => (
  <Text size={TextSize.size12} variant={TextVariant.Secondary} transform={TextTransform.Uppercase}>
    {children}
  </Text>
);

type MoneyProps = { value: string | undefined; size?: TextSize; weight?: TextWeight };

/** The colour follows the whole amount, also where it is rounded to nothing. */
function Money({ value, size = TextSize.size14, weight }: MoneyProps) {
  const { num } = useLocale();
  return (
    <Text size={size} weight={weight} align={TextAlign.Right} variant={signVariant(value)}>
      {num(roundValue(value), 2, true)}
    </Text>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, padding: 16 },
  columns: { marginTop: 16 },
  position: { gap: 8 },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  shrinking: { flexShrink: 1 },
});
