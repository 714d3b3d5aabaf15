/*
 * Shows a table of generated failed transactions whose actions only change the state text on
 * screen. Each action stores a new text under the row's ID, and the state cell prefers that text
 * over the one in the sample. No request is sent, and the changes last as long as the panel stays
 * mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, IconName, Text, TextSize, TextVariant } from '~/design-system';
import { type FailedTransactionRow, FailedTransactionsTable } from '~/funding-frontend';
import { CellButton, sampleUsernames } from './sampleRows';

const failureReasons = ['Unknown account', 'Name differs', 'Wrong currency'];
/**
 * The modulo terms cycle through the lists and keep the day between 01 and 28. Index 10 gives id
 * 11, "Name differs", "jneil", account "7100012", amount 400, "WIRE-1011" and the record
 * ":61:240311C400". Built once at module level, so the table receives the same array on each
 * render.
 */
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
  // Changed states by row ID. Kept separate from the rows, because new rows would reset the table to its first page.
  const [states, setStates] = useState<Record<string, string>>({});
  // Stays undefined until the table reports a number, and the status line shows a hint in the
  // meantime.
  const [shownCount, setShownCount] = useState<number>();
  // Makes a cell renderer for one kind of action. `getNewState` receives the row, which lets
  // "Show" put the row's original record into the state column while the others return a fixed
  // text.
  const createAction = (title: string, icon: IconName, getNewState: (row: FailedTransactionRow) => string) =>
    function Action(row: FailedTransactionRow) {
      // Copies the previous map, so changes to other rows survive; a second action on the same row
      // replaces the first one's text.
      const change = () => setStates((previous) => ({ ...previous, [row.id]: getNewState(row) }));
      return <CellButton title={title} rowName={row.external_ref} icon={icon} onPress={change} />;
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
        showOriginalRecord={createAction('Show', IconName.Show, ({ original_record }) => String(original_record))}
        retry={createAction('Retry', IconName.Refresh, () => 'Retried')}
        resolve={createAction('Resolve', IconName.Checkmark, () => 'Resolved')}
        override={createAction('Override', IconName.Account, () => 'Name accepted')}
        onRowsNumberChange={setShownCount}
      />
      <Text role="status" size={TextSize.size12} variant={TextVariant.Secondary}>
        {shownCount === undefined
          ? 'The number of rows appears here when you change the page.'
          : `${shownCount} rows shown`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: GridBasis } });
