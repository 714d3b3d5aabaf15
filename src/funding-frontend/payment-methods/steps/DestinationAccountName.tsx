import { StyleSheet, View } from 'react-native';
import { Text, TextAlign, TextSize } from '~/design-system/funding';
import { type BadgeType } from '~/page-kit';
import { EnvBadge } from '../../ui-kit/EnvBadge';

/** Account name with a live or demo badge. */
export const DestinationAccountName = ({ name, badgeType }: { name: string; badgeType?: BadgeType }) => (
  <View style={styles.row}>
    <Text size={TextSize.size14} align={TextAlign.Right} style={styles.name}>
      {name}
    </Text>
    <EnvBadge type={badgeType} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  // Without `minWidth`, browsers don't shrink the text below its longest word.
  name: { flexShrink: 1, minWidth: 0 },
});
