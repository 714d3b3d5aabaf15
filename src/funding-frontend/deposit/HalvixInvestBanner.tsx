/*
 * Shows the same invest offer as the portal's banner, but as a strip with a fixed icon size and
 * with feedback on pressing in place of hovering. Without an offer nothing is rendered.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getKeyPressProps } from '~/design-system';
import { GridBasis, Icon, IconName, Text, TextSize, TextVariant, TextWeight, useTheme } from '~/design-system/funding';
import { useInvestOffer } from './useInvestOffer';

/** App banner that offers interest on unused margin. */
export function HalvixInvestBanner() {
  const offer = useInvestOffer();
  return offer && <HalvixBanner {...offer} />;
}

type Props = { title: string; description?: string; icon?: ReactNode; onPress?: () => void };

/**
 * Takes the offer as plain props, so it can be rendered without the hook that loads it.
 */
export function HalvixBanner({ title, description, icon, onPress }: Props) {
  const { colors } = useTheme();
  // The style is a function because Pressable passes in the pressed state, which lowers the
  // opacity to 0.6 for as long as the press lasts.
  return (
    <Pressable
      {...(onPress && getKeyPressProps('Enter', onPress))}
      role="link"
      onPress={onPress}
      style={({ pressed }) => [
        styles.strip,
        { backgroundColor: colors.backgroundSecondary },
        pressed && styles.pressed,
      ]}
    >
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.texts}>
        <Text weight={TextWeight.Bold}>{title}</Text>
        {!!description && (
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {description}
          </Text>
        )}
      </View>
      <Icon name={IconName.RightArrowPrice} color={colors.iconPrimary} />
    </Pressable>
  );
}

/**
 * The icon's padding lies inside its 60 by 60 box, which leaves 48 by 48 for the picture.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, marginTop: 2 * GridBasis, padding: 12 },
  pressed: { opacity: 0.6 },
  icon: { width: 60, height: 60, padding: 6 },
  texts: { flex: 1, gap: GridBasis },
});
