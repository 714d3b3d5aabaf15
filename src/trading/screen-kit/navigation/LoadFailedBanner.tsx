import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, Text, TextSize, TextVariant, useLocale } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';

type Props = {
  onRetry: () => void;
  /** Removes the padding, for containers that have their own. */
  flush?: boolean;
};

/** Error banner for a part of a screen that failed to load. */
export function LoadFailedBanner({ onRetry, flush }: Props) {
  const { lang } = useLocale();
  return (
    <LiveRegion message={lang('load_failed')} isUrgent isFormError style={[styles.line, !flush && styles.inset]}>
      <Text size={TextSize.size14} variant={TextVariant.Secondary} style={styles.text}>
        {lang('load_failed')}
      </Text>
      <View>
        <Button title={lang('try_again')} type={ButtonType.Tertiary} size={ButtonSize.Medium} fit onPress={onRetry} />
      </View>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: GridBasis },
  inset: { padding: GridBasis, paddingLeft: 2 * GridBasis },
  text: { flex: 1 },
});
