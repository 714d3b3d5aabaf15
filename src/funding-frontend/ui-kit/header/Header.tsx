import { Children, isValidElement, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps } from '~/design-system';
import { GridBasis, Logo, LogoSize, useTheme } from '~/design-system/funding-ui-kit';

type Props = { children?: ReactNode; isSmallHeader?: boolean };

/** Portal header. Renders only its first `LeftHeader` and `RightHeader` children. */
export function Header({ children, isSmallHeader = false }: Props) {
  const { colors } = useTheme();
  const regions = Children.toArray(children);
  const findRegion = (region: typeof LeftHeader) =>
    regions.find((child) => isValidElement(child) && child.type === region);
  return (
    <View
      role="banner"
      style={[
        styles.bar,
        isSmallHeader && styles.smallBar,
        { backgroundColor: colors.backgroundPrimary, borderBottomColor: colors.borderSecondary },
      ]}
    >
      {findRegion(LeftHeader)}
      {findRegion(RightHeader)}
    </View>
  );
}

export const LeftHeader = (props: Props) => <HeaderRegion {...props} />;
export const RightHeader = (props: Props) => <HeaderRegion {...props} />;

const HeaderRegion = ({ children, isSmallHeader = false }: Props) => (
  <View style={[styles.region, isSmallHeader && styles.smallRegion]}>
    {Children.map(children, (child) => (child ? <View>{child}</View> : null))}
  </View>
);

type LogoProps = { smallLogo?: boolean; onPress: () => void };

export const HeaderLogo = ({ smallLogo = false, onPress }: LogoProps) => (
  <Pressable
    {...getKeyPressProps('Enter', onPress)}
    role="link"
    aria-label="Torvek"
    onPress={onPress}
    style={smallLogo ? styles.smallLogo : styles.logo}
  >
    <Logo size={smallLogo ? LogoSize.Small : LogoSize.Strapline} />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 72,
    borderBottomWidth: 1,
  },
  smallBar: { height: 64, paddingHorizontal: GridBasis },
  region: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginHorizontal: 2 * GridBasis },
  // Only the header's outer edges have margins, because a 320 px window has no room for gaps between the regions.
  smallRegion: { gap: 0.5 * GridBasis, marginHorizontal: 0 },
  logo: { width: 146, height: 39 },
  smallLogo: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
