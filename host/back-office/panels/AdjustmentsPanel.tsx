/*
 * Loads one client's adjustments and shows them in a table, with a spinner, a retry view or a
 * short note while there is nothing to list. The table reports how many rows it shows, and that
 * number feeds the status line below it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, Text, TextSize, TextVariant } from '~/design-system';
import { AdjustmentTable } from '~/funding-frontend';
import { LoadFailed } from '~/page-kit';
import { type Client, sandboxControl } from '../sandboxControl';
import { useSandboxData } from '../useSandboxData';

/** Manual balance adjustments for the client. */
export function AdjustmentsPanel({ client }: { client: Client }) {
  const { data: adjustments, failed, refresh } = useSandboxData(() => sandboxControl.getAdjustments(client));
  // Undefined until the table first reports a number, which keeps the status line hidden rather
  // than showing a false "0 of 12 adjustments".
  const [shownCount, setShownCount] = useState<number>();
  // Missing data means either loading or failure, and `failed` tells them apart. An empty list is
  // a successful answer and is handled on the next line.
  if (!adjustments) return failed ? <LoadFailed onRetry={refresh} /> : <Spinner />;
  if (adjustments.length === 0) return <Text variant={TextVariant.Secondary}>There are no adjustments yet.</Text>;
  return (
    <View style={styles.panel}>
      <AdjustmentTable
        data={adjustments}
        renderState={({ id }) => <Text size={TextSize.size14}>{id}</Text>}
        onRowsNumberChange={setShownCount}
      />
      {shownCount !== undefined && (
        <Text role="status" size={TextSize.size12} variant={TextVariant.Secondary}>
          {`${shownCount} of ${adjustments.length} adjustments`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: GridBasis } });
