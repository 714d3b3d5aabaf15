import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '~/design-system';

type Props = {
  icon: IconName;
  'aria-label': string;
  onPress: () => void;
  /** Laid over the icon. */
  children?: ReactNode;
};

/** An icon of a header that does something. */
export const HeaderAction = ({ icon, children, ...rest }: Props) => (
  <Pressable {...rest} role="button" hitSlop={10} style={styles.action}>
    <Icon name={icon} />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ action: { justifyContent: 'center' } });
