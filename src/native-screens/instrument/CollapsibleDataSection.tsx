/*
 * Shows a titled accordion, expanded at first, with one row for each entry and a divider below.
 */
import { StyleSheet, View } from 'react-native';
import { Accordion, Divider, Text, TextAlign, TextSize } from '~/design-system/older';

/**
 * A row without `value` shows just its title. An empty string still renders an empty text.
 */
type Row = { title: string; value?: string };

/**
 * Titles serve as React keys, so they must be unique within a section.
 */
export const CollapsibleDataSection = ({ title, data }: { title: string; data: Row[] }) => (
  <View>
    <Accordion headerLabel={title} isExpanded showBottomBorder={false}>
      {data.map((row) => (
        <DataRow key={row.title} {...row} />
      ))}
    </Accordion>
    <Divider margin={[1, 0, 0]} />
  </View>
);

const DataRow = ({ title, value }: Row) => (
  <View style={styles.row}>
    <Text size={TextSize.size12} style={styles.title}>
      {title}
    </Text>
    {value !== undefined && (
      <Text size={TextSize.size12} align={TextAlign.Right} style={styles.value}>
        {value}
      </Text>
    )}
  </View>
);

/**
 * If title and value don't fit side by side, the value wraps onto its own line, where the
 * automatic margin keeps it on the right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, paddingTop: 10 },
  title: { flexShrink: 1 },
  value: { marginLeft: 'auto' },
});
