/*
 * Shows a value, optionally with a label, next to a button that copies it. `isCopied` drives all
 * the feedback: the border color, the icon and the button's accessible label change together and
 * revert once the hook resets it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Icon,
  IconName,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useCopyToClipboard,
  useTheme,
} from '~/design-system/funding';
import { message } from '../translations';

type Props = { label?: string; value: string };

export function CopyText({ label, value }: Props) {
  const { lang } = useLocale();
  const { colors, animations } = useTheme();
  const fade = animations.tappableDuration;
  // The fade is added so that the checkmark is fully visible for three seconds: with a fade of
  // 200, `isCopied` lasts 3200, of which the first 200 go into fading in.
  const { isCopied, copy } = useCopyToClipboard(value, 3000 + fade);
  // Both icons stay mounted and only their opacity changes. Rendering just one of them would make
  // the swap abrupt, as there would be nothing left to fade out.
  const fading = (isShown: boolean) => ({
    opacity: isShown ? 1 : 0,
    transitionProperty: 'opacity' as const,
    transitionDuration: fade,
  });
  // The border is there at all times and takes the background color while idle, so turning it
  // green doesn't shift the layout.
  return (
    <Animated.View
      style={[
        styles.row,
        {
          backgroundColor: colors.backgroundSecondary,
          borderColor: isCopied ? colors.interactiveSuccess : colors.backgroundSecondary,
          transitionProperty: 'borderColor',
          transitionDuration: fade,
        },
      ]}
    >
      <View style={styles.texts}>
        {label !== undefined && (
          <Text size={TextSize.size14} variant={TextVariant.Secondary}>
            {label}
          </Text>
        )}
        <Text size={TextSize.size14} weight={TextWeight.Bold} selectable>
          {value}
        </Text>
      </View>
      <Pressable
        role="button"
        aria-label={lang(message(isCopied ? 'common.copied' : 'common.copy'))}
        hitSlop={10}
        onPress={copy}
        style={styles.button}
      >
        <Animated.View style={[styles.icon, fading(!isCopied)]}>
          <Icon name={IconName.Copy} size={24} color={colors.iconDarkInversed} />
        </Animated.View>
        <Animated.View style={[styles.icon, fading(isCopied)]}>
          <Icon name={IconName.Checkmark} size={20} color={colors.interactiveSuccess} />
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}

/**
 * The icons are positioned absolutely so that they overlap while cross-fading, which is why the
 * button needs a fixed size. Its 24 by 24 area grows to 44 by 44 for touches through the `hitSlop`
 * of 10 on each side. Long values wrap within `texts` instead of pushing the button out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GridBasis, padding: 12, borderWidth: 1, borderRadius: 4 },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: GridBasis },
  button: { width: 24, height: 24 },
  icon: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
