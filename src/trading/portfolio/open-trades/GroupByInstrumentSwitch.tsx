/*
 * Shows a labelled switch that keeps no state: the caller supplies the value and has to update it
 * in onChange.
 */
import { StyleSheet, View } from 'react-native';
import { GridBasis, Switch, Text, TextSize, useLocale } from '~/design-system';

export function GroupByInstrumentSwitch({ value, onChange }: { value: boolean; onChange: (value: boolean) => void }) {
  const { lang } = useLocale();
  return (
    <View style={styles.row}>
      <Text size={TextSize.size15} style={styles.label}>
        {lang('group_by_instrument')}
      </Text>
      <Switch aria-label={lang('group_by_instrument')} value={value} onChange={onChange} />
    </View>
  );
}

/**
 * The label may shrink, so a long translation wraps instead of pushing the switch out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
    paddingHorizontal: 2 * GridBasis,
    paddingTop: 1.5 * GridBasis,
    paddingBottom: 0.5 * GridBasis,
  },
  label: { flexShrink: 1 },
});
