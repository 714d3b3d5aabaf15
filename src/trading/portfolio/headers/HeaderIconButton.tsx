import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '~/design-system';

type Props = {
  icon: IconName;
  'aria-label': string;
  onPress: () => void;
  /** Laid over the icon. */
  children?: ReactNode;
};

/** An icon of a header that does something. */
export const HeaderIconButton = ({ icon, children, ...rest }: Props) => (
  <Pressable {...rest} role="button" style={({ pressed }) => [styles.action, pressed && styles.pressed]}>
    <View>
      <Icon name={icon} />
      {children}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  // Easy to hit, and no larger to the layout than its icon.
  action: { paddingVertical: 10, paddingHorizontal: 8, marginVertical: -10, marginHorizontal: -8 },
  pressed: { opacity: 0.6 },
});
