/*
 * Draws a row of small buttons pinned to the bottom right corner of the parent: one shows the
 * current candle size and is always there, the other enlarges the chart and appears only if the
 * parent passes a handler for it.
 */
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, IconName, IconSize, useLocale, useTheme } from '~/design-system';

type Props = { label: string; onCandleSizePress: () => void; onFullScreenPress?: () => void };

/** Buttons over the right end of the time scale, where the chart page leaves space for them. */
export function ChartButtons({ label, onCandleSizePress, onFullScreenPress }: Props) {
  const { lang } = useLocale();
  const { backgroundPrimary } = useTheme().colors;
  return (
    <View style={styles.row}>
      <Button
        title={label}
        aria-label={`${lang('interval')} ${label}`}
        type={ButtonType.Transparent}
        size={ButtonSize.Small}
        backgroundColor={backgroundPrimary}
        fit
        onPress={onCandleSizePress}
      />
      {onFullScreenPress && (
        <Button
          type={ButtonType.BorderedFilled}
          size={ButtonSize.Small}
          icon={IconName.Maximize}
          iconSize={IconSize.Medium}
          backgroundColor={backgroundPrimary}
          fit
          onPress={onFullScreenPress}
        />
      )}
    </View>
  );
}

/**
 * The absolute position takes the row out of the layout, so it doesn't take any height from the
 * chart that it covers.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', right: 0, bottom: 0, zIndex: 1, flexDirection: 'row', justifyContent: 'flex-end' },
});
