import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextSize, useLocale, useTheme } from '~/design-system';

/** Below rows that are still shown: the last reading failed. */
export function ReloadStrip({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  const { backgroundSecondary } = useTheme().colors;
  return (
    <View role="alert" style={[styles.strip, { backgroundColor: backgroundSecondary }]}>
      <Text size={TextSize.size14} style={styles.text}>
        {lang('load_failed')}
      </Text>
      <Button
        title={lang('try_again')}
        type={ButtonType.Tertiary}
        size={ButtonSize.Small}
        stretch={false}
        onPress={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GridBasis,
    paddingLeft: 2 * GridBasis,
    paddingRight: GridBasis,
    paddingVertical: GridBasis,
  },
  text: { flex: 1 },
});
