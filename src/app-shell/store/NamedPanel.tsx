import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, Text, useTheme } from '~/design-system';
import { NativeHostActionType } from '../host-messages';
import { useDispatch } from './selectors';

type Props = {
  name: string;
  /** Without one, the host is asked to close the screen. */
  onClose?: () => void;
};

/** Stands where a screen is still to come: its name and a way back. */
export function NamedPanel({ name, onClose }: Props) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const close = onClose ?? (() => dispatch({ type: NativeHostActionType.DismissScreen }));
  return (
    <View style={[styles.panel, { backgroundColor: colors.backgroundPrimary }]}>
      <Text>{name}</Text>
      <Button title="Close" type={ButtonType.Secondary} size={ButtonSize.Medium} onPress={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
