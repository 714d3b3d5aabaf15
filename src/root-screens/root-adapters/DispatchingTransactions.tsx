/*
 * Turns taps in the transaction list into actions for the host, which carry the account's ID.
 */
import { Transactions, TransactionsActionType, type TransactionsProps } from '~/native-screens';
import { useDispatch } from '../../app-shell/store';

/** Transaction list whose rows and menu open host screens. */
export function DispatchingTransactions(props: TransactionsProps) {
  const dispatch = useDispatch();
  const { accountID } = props;
  return (
    <Transactions
      {...props}
      onOpenTransaction={(type, transactionID) => dispatch({ type, accountID, transactionID })}
      onOpenTransactionHistory={() => dispatch({ type: TransactionsActionType.NativeFullHistory, accountID })}
    />
  );
}
