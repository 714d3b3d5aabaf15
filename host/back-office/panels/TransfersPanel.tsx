/*
 * Lists the transfers, lets the operator end the pending ones and offers a form that simulates
 * incoming payments. Ending a transfer and receiving a payment both go through `applyChange`,
 * which waits for the request, shows its error if there is one and then reloads the list. Rows are
 * never edited locally, so what they show comes from the sandbox's answer. Whether a transfer is
 * pending is decided by its status alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  DateFormat,
  formatCurrencyNumber,
  GridBasis,
  Spinner,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useLocale,
  useTheme,
} from '~/design-system';
import { Badge, BadgeType, LoadFailed } from '~/page-kit';
import { sandboxControl, type Transfer, type TransferOutcome } from '../sandboxControl';
import { useSandboxData } from '../useSandboxData';
import { IncomingPaymentForm } from './IncomingPaymentForm';

/**
 * Each entry becomes one button on a pending row. The status is sent to the sandbox as it stands,
 * and the title is only the label.
 */
const transferActions: readonly { status: TransferOutcome; title: string }[] = [
  { status: 'completed', title: 'Complete' },
  { status: 'declined', title: 'Decline' },
  { status: 'returned', title: 'Return' },
];
/**
 * Serves two purposes: it gives the badge colour and, through its keys, tells which statuses are
 * final. Adding a key here also removes the action buttons from transfers with that status.
 */
const badgeTypes: Record<string, BadgeType> = {
  completed: BadgeType.Green,
  declined: BadgeType.Red,
  returned: BadgeType.Orange,
  canceled: BadgeType.Grey,
};

/** List of all transfers, newest first. Pending transfers can be completed, declined or returned. */
export function TransfersPanel() {
  // `failed` and `transfers` are checked separately below, so a list that is still present stays
  // visible next to the retry view.
  const { data: transfers, failed, refresh } = useSandboxData(sandboxControl.getTransfers);
  const [problem, setProblem] = useState<string>();

  // Takes a promise, so the request is already running when this is called. A rejected change ends
  // as a message here and isn't passed on, which lets callers such as the row buttons ignore the
  // returned promise.
  const applyChange = async (change: Promise<Transfer>) => {
    // Removes the message of the previous change, so an old error doesn't stand beside a new
    // success.
    setProblem(undefined);
    try {
      await change;
    } catch (error) {
      setProblem((error as Error).message);
    }
    // Runs after a failure too, because the refusal may mean that the list on screen is out of
    // date, for example when the transfer has ended in the meantime.
    refresh();
  };
  const endTransfer = (reference: string, status: TransferOutcome) =>
    applyChange(sandboxControl.endTransfer(reference, status));
  return (
    <View style={styles.panel}>
      <IncomingPaymentForm onReceive={(payment) => applyChange(sandboxControl.simulatePayment(payment))} />
      <View style={styles.bar}>
        <Text size={TextSize.size14} variant={TextVariant.Secondary}>
          {transfers && `${transfers.length} transfers`}
        </Text>
        <Button fit type={ButtonType.Tertiary} size={ButtonSize.Small} title="Refresh" onPress={refresh} />
      </View>
      {problem && (
        <Text role="alert" variant={TextVariant.Error}>
          {problem}
        </Text>
      )}
      {failed && <LoadFailed onRetry={refresh} />}
      {!transfers && !failed && <Spinner />}
      {transfers?.length === 0 && <Text variant={TextVariant.Secondary}>There are no transfers yet.</Text>}
      {transfers?.map((transfer) => (
        <TransferRow key={transfer.reference} transfer={transfer} onEnd={endTransfer} />
      ))}
    </View>
  );
}

/** The name, number and currency of a bank account are separated by "#". */
const formatTransferParty = (party: string) => party.replaceAll('#', ' ');

type TransferRowProps = { transfer: Transfer; onEnd: (reference: string, status: TransferOutcome) => Promise<void> };

/**
 * Shows one transfer with its parties, reference, date, fund, status and amount. It holds no
 * state: a pressed button calls `onEnd`, and the row changes when the reloaded list arrives.
 */
function TransferRow({ transfer, onEnd }: TransferRowProps) {
  const { colors } = useTheme();
  const { date } = useLocale();
  const { reference, status, amount, amount_currency: currencyCode } = transfer;
  // Any status without a badge colour counts as pending. "declined" is a key, so it gets a red
  // badge and no buttons; "processing" isn't, so it would get the yellow fallback badge and all
  // three buttons.
  const isPending = !(status in badgeTypes);
  return (
    <View style={[styles.row, { borderBottomColor: colors.borderSecondary }]}>
      <View style={styles.details}>
        <Text size={TextSize.size14} weight={TextWeight.Medium}>
          {`${formatTransferParty(transfer.transaction_from)} → ${formatTransferParty(transfer.transaction_to)}`}
        </Text>
        <Text size={TextSize.size12} variant={TextVariant.Secondary}>
          {`${reference} · ${date(transfer.transaction_date_time, DateFormat.DateAbrvTime)} · ${transfer.fund.toLowerCase()}`}
        </Text>
      </View>
      {isPending &&
        transferActions.map((action) => (
          <Button
            key={action.status}
            fit
            type={ButtonType.Secondary}
            size={ButtonSize.Small}
            title={action.title}
            aria-label={`${action.title} ${reference}`}
            onPress={() => void onEnd(reference, action.status)}
          />
        ))}
      <Badge label={status} type={badgeTypes[status] ?? BadgeType.Yellow} />
      <View style={styles.amount}>
        <Text size={TextSize.size14} weight={TextWeight.Medium}>
          {formatCurrencyNumber(amount, { currencyCode, showCurrencySign: true, showCurrencyCode: true })}
        </Text>
      </View>
    </View>
  );
}

/**
 * `flexWrap` on the row lets the buttons, badge and amount move to a new line when the details
 * reach their minimum width.
 */
const styles = StyleSheet.create({
  panel: { gap: GridBasis },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: GridBasis,
    paddingVertical: 1.5 * GridBasis,
    borderBottomWidth: 1,
  },
  details: { flexGrow: 1, flexShrink: 1, minWidth: 240 },
  // Keeps the amount right-aligned if it wraps to the next line.
  amount: { minWidth: 120, marginLeft: 'auto', alignItems: 'flex-end' },
});
