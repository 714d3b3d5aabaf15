import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextSize, useLocale, useTheme } from '~/design-system';
import { Column } from '../../frame/device/Column';

/** Below rows that are still shown: the last reading failed. */
export function ReloadStrip({ onRetry }: { onRetry: () => void }) {
  const { lang } = useLocale();
  const { backgroundPrimary, borderPrimary } = useTheme().colors;
  return (
    <View role="alert" style={[styles.band, { backgroundColor: backgroundPrimary, borderColor: borderPrimary }]}>
      <Column>
        <View style={styles.strip}>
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
      </Column>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { borderTopWidth: 1, borderBottomWidth: 1 },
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
