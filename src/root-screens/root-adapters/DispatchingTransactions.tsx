import { Transactions, TransactionsActionType, type TransactionsProps } from '~/native-screens';
import { useDispatch } from '../../app-shell/store';

/** List of transactions whose rows and menu open screens of the host. */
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
