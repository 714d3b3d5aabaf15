import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, IconName, Text, TextSize, TextVariant } from '~/design-system';
import { type FailedTransactionRow, FailedTransactionsTable } from '~/funding-frontend';
import { CellButton, sampleUsernames } from './sampleRows';

const failureReasons = ['Unknown account', 'Name differs', 'Wrong currency'];
const sampleTransactions = Array.from({ length: 45 }, (_, index): FailedTransactionRow => ({
  id: index + 1,
  state: failureReasons[index % 3]!,
  username: sampleUsernames[index % 4]!,
  account_id: `71000${String(index % 9)}2`,
  amount: 150 + 25 * index,
  external_ref: `WIRE-${1001 + index}`,
  original_record: `:61:2403${String(1 + (index % 28)).padStart(2, '0')}C${150 + 25 * index}`,
}));

export function FailedTransactionsPanel() {
  // Beside the rows: other rows would lead the table back to its first page.
  const [states, setStates] = useState<Record<string, string>>({});
  const [shown, setShown] = useState<number>();
  const action = (title: string, icon: IconName, tell: (row: FailedTransactionRow) => string) =>
    function Action(row: FailedTransactionRow) {
      const change = () => setStates((known) => ({ ...known, [row.id]: tell(row) }));
      return <CellButton title={title} of={row.external_ref} icon={icon} onPress={change} />;
    };
  return (
    <View style={styles.panel}>
      <FailedTransactionsTable
        data={sampleTransactions}
        renderState={({ id, state }) => (
          <Text size={TextSize.size14} numberOfLines={2}>
            {states[id] ?? state}
          </Text>
        )}
        showOriginalRecord={action('Show', IconName.Show, ({ original_record }) => String(original_record))}
        retry={action('Retry', IconName.Refresh, () => 'Retried')}
        resolve={action('Resolve', IconName.Checkmark, () => 'Resolved')}
        override={action('Override', IconName.Account, () => 'Name accepted')}
        onRowsNumberChange={setShown}
      />
      <Text role="status" size={TextSize.size12} variant={TextVariant.Secondary}>
        {shown === undefined ? 'The table has told nothing yet' : `The table last told: ${shown} rows`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: GridBasis } });
