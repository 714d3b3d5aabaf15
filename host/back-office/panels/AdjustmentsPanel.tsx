import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Spinner, Text, TextSize, TextVariant } from '~/design-system';
import { AdjustmentTable } from '~/funding-frontend';
import { type Client, control } from '../control';
import { useAnswer } from '../useAnswer';

/** What was added to the client's balances by hand, or taken from them. */
export function AdjustmentsPanel({ client }: { client: Client }) {
  const { answer: adjustments, failed, refresh } = useAnswer(() => control.adjustments(client));
  const [shown, setShown] = useState<number>();
  if (!adjustments && !failed) return <Spinner />;
  if (!adjustments)
    return (
      <View role="alert" style={styles.failure}>
        <Text variant={TextVariant.Error}>The adjustments could not be read.</Text>
        <Button fit type={ButtonType.Secondary} size={ButtonSize.Small} title="Try again" onPress={refresh} />
      </View>
    );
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

const styles = StyleSheet.create({
  panel: { gap: GridBasis },
  failure: { alignItems: 'flex-start', gap: GridBasis },
});
