/*
 * Shows the current invest offer as a pressable card, or nothing if there is no offer or the
 * account is already confirmed. The offer comes from a shared hook and is spread into the inner
 * banner, which adapts its sizes to the screen and its background to hovering.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useHover,
  useTheme,
} from '~/design-system/funding';
import { useResponsive } from '~/page-kit';
import { useInvestOffer } from './useInvestOffer';

type Props = {
  /**
   * Whether the user has confirmed the account for the deposit. If so, the banner is hidden to avoid distracting them.
   */
  accountConfirmed?: boolean;
  /**
   * Raises the card's maximum width from 500 to 600.
   */
  isHub?: boolean;
};

/** Portal banner that offers interest on unused margin. */
export function FundingInvestBanner({ accountConfirmed = false, isHub }: Props) {
  const offer = useInvestOffer();
  // Hiding happens here and not in the inner banner, so the hover and theme hooks run only while a
  // card is actually shown.
  return offer && !accountConfirmed && <Banner {...offer} isHub={isHub} />;
}

type BannerProps = { title: string; description?: string; onPress?: () => void; icon?: ReactNode; isHub?: boolean };

function Banner({ title, description, onPress, icon, isHub = false }: BannerProps) {
  const { colors } = useTheme();
  const { isHovered, hoverRef } = useHover();
  const { isSmallOrLess, isXSmall } = useResponsive();
  // Scales with the grid: if GridBasis were 8, the picture would be 64 wide and high on small
  // screens and 88 on larger ones.
  const pictureSize = (isSmallOrLess ? 8 : 11) * GridBasis;
  // The banner has the role of a link, so Enter activates it like a press. The key handler is
  // added only if there is an action.
  return (
    <Pressable
      {...(onPress && getKeyPressProps('Enter', onPress))}
      ref={hoverRef}
      role="link"
      onPress={onPress}
      style={[
        styles.card,
        {
          maxWidth: isHub ? 600 : 500,
          backgroundColor: isHovered ? colors.interactiveTertiaryHover : colors.interactiveTertiary,
        },
      ]}
    >
      {icon && <View style={{ width: pictureSize, height: pictureSize }}>{icon}</View>}
      <View style={styles.texts}>
        <Text size={isXSmall ? TextSize.size15 : TextSize.size16} weight={TextWeight.Bold}>
          {title}
        </Text>
        {!!description && (
          <Text size={isXSmall ? TextSize.size12 : TextSize.size13} variant={TextVariant.Secondary}>
            {description}
          </Text>
        )}
      </View>
      <Icon name={IconName.RightArrowPrice} color={colors.iconPrimary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
    marginVertical: 2 * GridBasis,
    padding: 1.5 * GridBasis,
    borderRadius: GridBasis / 2,
  },
  texts: { flex: 1, gap: GridBasis },
});
