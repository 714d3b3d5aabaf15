/*
 * Shows a message with an information icon in a box that floats over the chart. It has no timer of
 * its own, so the parent must unmount it to end the message.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { BannerIcon, BannerType, GridBasis, Text, TextSize, TextVariant, useTheme } from '~/design-system';
import { LiveRegion } from '~/platform/LiveRegion';

export function ChartToast({ text }: { text: string }) {
  const { backgroundSecondary } = useTheme().colors;
  // The box starts 60 from the left, so a 400 wide window gives a 280 wide box with 60 left on the
  // right.
  const { width } = useWindowDimensions();
  return (
    <LiveRegion message={text} style={[styles.box, { width: width - 120, backgroundColor: backgroundSecondary }]}>
      <BannerIcon bannerType={BannerType.Information} />
      <Text size={TextSize.size12} variant={TextVariant.Secondary} style={styles.text}>
        {text}
      </Text>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    zIndex: 1,
    left: 60,
    top: 180,
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 0.5 * GridBasis,
    paddingHorizontal: GridBasis,
    borderRadius: 10,
  },
  // Wraps the text in a narrow window.
  text: { flex: 1 },
});
