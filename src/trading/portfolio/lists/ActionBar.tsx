import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps, GridBasis, useTheme } from '~/design-system';

/**
 * Row of equally wide buttons, below a card or at the bottom of a screen. With a large font, each button is at least as
 * wide as its label, and the buttons wrap if necessary.
 */
export function ActionBar({ buttons, isPinned = false }: { buttons: ButtonProps[]; isPinned?: boolean }) {
  const isLarge = useTheme().zone.fontScale > 1;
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
