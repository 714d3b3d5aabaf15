import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps, GridBasis, useTheme } from '~/design-system';

/**
 * Buttons of one width, side by side: below the card of a row, or at the foot of a screen. In large letters each is as
 * wide as its words need, and what doesn't fit goes below the others.
 */
export function ActionBar({ buttons, isPinned = false }: { buttons: ButtonProps[]; isPinned?: boolean }) {
  const isLarge = useTheme().zone.letters > 1;
  return (
    <View style={[styles.bar, !isPinned && styles.belowCard]}>
      {buttons.map((button) => (
        <View key={button.testID} style={isLarge ? styles.growing : styles.share}>
          <Button {...button} stretch={false} padding={isLarge ? GridBasis / 2 : 0} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: GridBasis },
  belowCard: { marginTop: 2 * GridBasis },
  share: { flex: 1 },
  growing: { flexGrow: 1, maxWidth: '100%' },
});
