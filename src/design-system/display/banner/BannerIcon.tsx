/*
 * Draws the icon for a message type, centered in a fixed square so that the text beside it starts
 * at the same position for every type. The tables hold color roles instead of colors, which are
 * looked up in the current theme on each render.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { BannerType } from './BannerType';

interface BannerIconStyle {
  name: IconName;
  color: ColorRole;
}

/**
 * The `Record` type makes the compiler demand an entry for every banner type, so a new type can't
 * be forgotten here.
 */
const iconStyles: Record<BannerType, BannerIconStyle> = {
  [BannerType.Information]: { name: IconName.Info, color: 'iconQuaternary' },
  [BannerType.Success]: { name: IconName.RadioActive, color: 'interactiveSuccess' },
  [BannerType.Error]: { name: IconName.Error, color: 'interactiveError' },
  [BannerType.Alert]: { name: IconName.InfoWarning, color: 'interactiveAlert' },
};

const defaultIconStyle: BannerIconStyle = { name: IconName.Info, color: 'interactiveNeutral' };

/** Icon for a message type. Also used without a banner, in front of one-line messages. */
export function BannerIcon({ bannerType }: { bannerType?: BannerType }) {
  const { colors } = useTheme();
  // Without a type the left side is undefined and the default applies. With `BannerType.Error` the
  // result is `IconName.Error` in the theme's `interactiveError` color.
  const { name, color } = (bannerType && iconStyles[bannerType]) ?? defaultIconStyle;
  return (
    <View style={styles.square}>
      <Icon name={name} color={colors[color]} />
    </View>
  );
}

const styles = StyleSheet.create({ square: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' } });
