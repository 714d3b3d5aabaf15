import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GridBasis, Spinner, Text, TextSize, TextVariant } from '~/design-system';
import { AdjustmentTable } from '~/funding-frontend';
import { LoadFailed } from '~/page-kit';
import { type Client, sandboxControl } from '../sandboxControl';
import { useSandboxData } from '../useSandboxData';

/** What was added to the client's balances by hand, or taken from them. */
export function AdjustmentsPanel({ client }: { client: Client }) {
  const { answer: adjustments, failed, refresh } = useSandboxData(() => sandboxControl.adjustments(client));
  const [shown, setShown] = useState<number>();
  if (!adjustments) return failed ? <LoadFailed onRetry={refresh} /> : <Spinner />;
  if (adjustments.length === 0) return <Text variant={TextVariant.Secondary}>No balance has been adjusted yet.</Text>;
  return (
    <View style={styles.panel}>
      <AdjustmentTable
        data={adjustments}
        renderState={({ id }) => <Text size={TextSize.size14}>{id}</Text>}
        onRowsNumberChange={setShown}
      />
      {shown !== undefined && (
        <Text role="status" size={TextSize.size12} variant={TextVariant.Secondary}>
          {`${shown} of ${adjustments.length} adjustments`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: GridBasis } });
