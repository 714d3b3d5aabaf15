import { StyleSheet, View } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { BannerType } from './BannerType';

interface BannerIconStyle {
  name: IconName;
  ink: ColorRole;
}

const iconStyles: Record<BannerType, BannerIconStyle> = {
  [BannerType.Information]: { name: IconName.Info, ink: 'iconQuaternary' },
  [BannerType.Success]: { name: IconName.RadioActive, ink: 'interactiveSuccess' },
  [BannerType.Error]: { name: IconName.Error, ink: 'interactiveError' },
  [BannerType.Alert]: { name: IconName.InfoWarning, ink: 'interactiveAlert' },
};

const defaultIconStyle: BannerIconStyle = { name: IconName.Info, ink: 'interactiveNeutral' };

/** The icon of a kind of message, also used alone before one-line notices. */
export function BannerIcon({ bannerType }: { bannerType?: BannerType }) {
  const { colors } = useTheme();
  const { name, ink } = (bannerType && iconStyles[bannerType]) ?? defaultIconStyle;
  return (
    <View style={styles.square}>
      <Icon name={name} color={colors[ink]} />
    </View>
  );
}

const styles = StyleSheet.create({ square: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' } });
