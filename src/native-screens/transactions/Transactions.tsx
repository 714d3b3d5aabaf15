import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system/older';
import { useTransactionsQuery } from '../engine/useTransactionsQuery';
import { type NativeTransactionDetailsActionType } from '../enumerations';
import { LoadingOrErrorView } from '../shared/LoadingOrErrorView';
import { ListLayout } from './ListLayout';
import { useSelectTransactions } from './useSelectTransactions';

export type TransactionsProps = {
  accountID: string;
  /** Space below the last row, in pixels. */
  bottomPadding?: number;
  /** Called when the user presses a row that has details. */
  onOpenTransaction?: (type: NativeTransactionDetailsActionType, transactionID: string) => void;
  onOpenTransactionHistory?: () => void;
};

const noop = () => undefined;

/** List of the account's recent transactions. Updates automatically. */
export function Transactions({
  accountID,
  bottomPadding = 0,
  onOpenTransaction = noop,
  onOpenTransactionHistory = noop,
}: TransactionsProps) {
  const theme = useTheme();
  const { select } = useSelectTransactions();
  const { data, isError, isFetching, refetch } = useTransactionsQuery(accountID, select);
  // After an error, even a loaded list is replaced, because it is no longer updated and users would think that it is
  // complete.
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
