import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system/older';
import { useTransactionsQuery } from '../engine/useTransactionsQuery';
import { type NativeTransactionDetailsActionType } from '../enumerations';
import { LoadingOrErrorView } from '../shared/LoadingOrErrorView';
import { ListLayout } from './ListLayout';
import { useSelectTransactions } from './useSelectTransactions';

export type TransactionsProps = {
  accountID: string;
  /** Kept free below the last row. */
  bottomPadding?: number;
  /** A row with details was pressed. */
  onOpenTransaction?: (type: NativeTransactionDetailsActionType, transactionID: string) => void;
  onOpenTransactionHistory?: () => void;
};

const noop = () => undefined;

/** The account's recent transactions, which follow by themselves what happens. */
export function Transactions({
  accountID,
  bottomPadding = 0,
  onOpenTransaction = noop,
  onOpenTransactionHistory = noop,
}: TransactionsProps) {
  const theme = useTheme();
  const { select } = useSelectTransactions();
  const { data, isError, isFetching, refetch } = useTransactionsQuery(accountID, select);
  // A list that can't follow any more would pass for a complete one.
  if (isError || !data) return <LoadingOrErrorView hasFailed={isError} isFetching={isFetching} onRetry={refetch} />;
  return (
    <View style={[styles.container, { backgroundColor: theme.colors.backgroundPrimary }]}>
      <ListLayout
        data={data.transactions}
        theme={theme}
        accountID={accountID}
        bottomPadding={bottomPadding}
        onOpenTransaction={onOpenTransaction}
        onOpenTransactionHistory={onOpenTransactionHistory}
      />
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
