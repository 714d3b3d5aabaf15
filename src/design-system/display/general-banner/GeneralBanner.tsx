import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Link } from '../../controls/link/Link';
import { LinkType } from '../../controls/link/LinkType';
import { getHitSlop } from '../../controls/getHitSlop';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { IconSize } from '../../foundations/icons/IconSize';
import { shieldAgainstDoubleTap } from '../../foundations/root/useShield';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { useTheme } from '../../foundations/theme/useTheme';
import { GeneralBannerType } from './GeneralBannerType';

export interface GeneralBannerProps {
  type?: GeneralBannerType;
  title: string;
  subtitle?: string;
  ctaLinkTitle?: string;
  ctaLinkUrl?: string;
  /** Whether to show a close button. Once closed, the banner stays hidden until it remounts. */
  closeIcon?: boolean;
  onClose?: () => void;
}

interface GeneralBannerStyle {
  fill: ColorRole;
  title: TextVariant;
  subtitle: TextVariant;
  link: LinkType;
  arrow: ColorRole;
  close: ColorRole;
}

const bannerStyles: Record<GeneralBannerType, GeneralBannerStyle> = {
  [GeneralBannerType.Vivid]: {
    fill: 'interactivePrimary',
    title: TextVariant.LightInversed,
    subtitle: TextVariant.LightInversed,
    link: LinkType.LightInversed,
    arrow: 'iconLightInversed',
    close: 'iconLightInversed',
  },
  [GeneralBannerType.Neutral]: {
    fill: 'backgroundDark',
    title: TextVariant.InteractiveAlert,
    subtitle: TextVariant.Quaternary,
    link: LinkType.Light,
    arrow: 'fontLight',
    close: 'iconLight',
  },
};

/** Full-width announcement on a page. */
export function GeneralBanner({
  type = GeneralBannerType.Vivid,
  title,
  subtitle,
  ctaLinkTitle,
  ctaLinkUrl,
  closeIcon,
  onClose,
}: GeneralBannerProps) {
  const { colors } = useTheme();
  const closeName = useAccessibilityLabel({ icon: IconName.Close });
  const [isVisible, setIsVisible] = useState(true);
  if (!isVisible) return null;

  const bannerStyle = bannerStyles[type] ?? bannerStyles.vivid;
  const close = () => {
    shieldAgainstDoubleTap();
    setIsVisible(false);
    onClose?.();
  };
  return (
    <View style={[styles.band, { backgroundColor: colors[bannerStyle.fill] }]}>
      <View style={styles.content}>
        <Text size={TextSize.size13} weight={TextWeight.SemiBold} variant={bannerStyle.title}>
          {title}
        </Text>
        {!!subtitle && (
          <Text size={TextSize.size13} variant={bannerStyle.subtitle}>
            {subtitle}
          </Text>
        )}
        {!!ctaLinkTitle && !!ctaLinkUrl && (
          <Link
            type={bannerStyle.link}
            textSize={TextSize.size13}
            title={ctaLinkTitle}
            url={ctaLinkUrl}
            iconRight={<Icon name={IconName.RightArrowPrice} size={IconSize.Small} color={colors[bannerStyle.arrow]} />}
          />
        )}
      </View>
      {closeIcon && (
        <Pressable
          role="button"
          aria-label={closeName}
          hitSlop={getHitSlop(16)}
          onPress={close}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <Icon name={IconName.Close} size={IconSize.Small} color={colors[bannerStyle.close]} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: GridBasis, paddingHorizontal: 5 * GridBasis },
  content: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: GridBasis,
  },
  close: { position: 'absolute', top: 8, right: 8 },
  pressed: { opacity: 0.5 },
});
