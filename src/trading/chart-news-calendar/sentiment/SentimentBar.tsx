/*
 * Draws a thin two-colour bar with the two percentages printed under its ends. The percentages
 * serve directly as flex weights, so nothing has to be measured: 38 short and 62 long fill 38% and
 * 62% of the width. The labels print the numbers as given, so they agree with the widths when both
 * add up to 100.
 */
import { StyleSheet, View } from 'react-native';
import { Text, TextSize, useTheme } from '~/design-system';
import { type SentimentInstrument } from './sentimentLists';

/** Shows short positions on the left and long positions on the right. */
export function SentimentBar({ longPercent, shortPercent }: Pick<SentimentInstrument, 'longPercent' | 'shortPercent'>) {
  const { interactiveError, interactiveSuccess } = useTheme().colors;
  return (
    <View style={styles.container}>
      <View style={styles.bar}>
        <View style={{ flex: shortPercent, backgroundColor: interactiveError }} />
        <View style={{ flex: longPercent, backgroundColor: interactiveSuccess }} />
      </View>
      <View style={styles.labels}>
        <Text size={TextSize.size11}>{shortPercent}%</Text>
        <Text size={TextSize.size11}>{longPercent}%</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { gap: 8 },
  bar: { flexDirection: 'row', height: 4, borderRadius: 2, overflow: 'hidden' },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
});
