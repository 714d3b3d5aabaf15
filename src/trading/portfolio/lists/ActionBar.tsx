import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps, GridBasis } from '~/design-system';

/** Buttons of one width, side by side: below the card of a row, or at the foot of a screen. */
export const ActionBar = ({ buttons, isPinned = false }: { buttons: ButtonProps[]; isPinned?: boolean }) => (
  <View style={[styles.bar, !isPinned && styles.belowCard]}>
    {buttons.map((button) => (
      <View key={button.testID} style={styles.share}>
        <Button {...button} stretch={false} padding={0} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  belowCard: { marginTop: 2 * GridBasis },
  share: { flex: 1 },
});
