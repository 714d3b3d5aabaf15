import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, Text, TextSize, TextVariant, useLocale, useTheme } from '~/design-system';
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
  const { lang } = useLocale();
  const dispatch = useDispatch();
  const close = onClose ?? (() => dispatch({ type: NativeHostActionType.DismissScreen }));
  return (
    <View style={[styles.panel, { backgroundColor: colors.backgroundPrimary }]}>
      <Text role="heading" aria-level={1} size={TextSize.size20}>
        {name}
      </Text>
      <Text variant={TextVariant.Secondary}>{lang('not_available_yet')}</Text>
      <View style={styles.button}>
        <Button title={lang('close')} type={ButtonType.Secondary} size={ButtonSize.Medium} onPress={close} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  button: { marginTop: 16, minWidth: 200 },
});
