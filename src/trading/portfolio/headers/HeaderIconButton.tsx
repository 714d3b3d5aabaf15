import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '~/design-system';

type Props = {
  icon: IconName;
  'aria-label': string;
  onPress: () => void;
  /** Displayed on top of the icon, for example a badge. */
  children?: ReactNode;
};

export const HeaderIconButton = ({ icon, children, ...rest }: Props) => (
  <Pressable {...rest} role="button" style={({ pressed }) => [styles.action, pressed && styles.pressed]}>
    <View>
      <Icon name={icon} />
      {children}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  // Enlarges the hit area without affecting the layout.
  action: { paddingVertical: 10, paddingHorizontal: 8, marginVertical: -10, marginHorizontal: -8 },
  pressed: { opacity: 0.6 },
});
