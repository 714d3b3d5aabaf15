/*
 * Renders a promotional card with a title, optional texts, up to two buttons and an optional close
 * button. Closing goes through `useBanner`, which stores a flag and then informs the caller. The
 * card neither reads that flag nor hides itself, so the caller has to stop rendering it. Small
 * windows get smaller texts and buttons.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Spinner,
  Text,
  TextSize,
  TextVariant,
  useTheme,
} from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useStorage } from '../core/useStorage';

const { close } = hubMessages;

type BannerButtonProps = { onPress: () => void; title: string; disabled?: boolean };

type Props = {
  /** Storage key suffix for remembering that the user has dismissed the banner. */
  id: string;
  /**
   * An empty string counts as absent, as it does for `description`.
   */
  overTitle?: string;
  title: string;
  description?: string;
  /**
   * Has an effect only together with `primaryButton`, since the spinner is placed before that
   * button.
   */
  showSpinner?: boolean;
  primaryButton?: BannerButtonProps;
  secondaryButton?: BannerButtonProps;
  /**
   * Without this callback there is no close button, so the user can't dismiss the banner.
   */
  onClose?: () => void;
};

/**
 * For the id `Promo` the flag is stored under `hidePromo`. Changing an id therefore makes a
 * dismissed banner count as new.
 */
export function useBanner(id: string, onClose?: () => void) {
  const [, storeData] = useStorage(`hide${id}`, 'false');
  const onCloseBanner = () => {
    // The write isn't awaited and a rejection is ignored, so the banner can close even if storage
    // fails. In that case the dismissal isn't remembered.
    storeData('true').catch(() => undefined);
    onClose?.();
  };
  return { callbacks: { onCloseBanner } };
}

export function Banner({
  id,
  overTitle,
  title,
  description,
  showSpinner = false,
  primaryButton,
  secondaryButton,
  onClose,
}: Props) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isSmallOrLess } = useResponsive();
  const { callbacks } = useBanner(id, onClose);
  // The props are spread last and would override `type` or `size`, but `BannerButtonProps`
  // declares neither.
  const button = (type: ButtonType, buttonProps: BannerButtonProps) => (
    <View style={isSmallOrLess ? styles.smallButton : styles.button}>
      <Button type={type} size={isSmallOrLess ? ButtonSize.Small : ButtonSize.Medium} {...buttonProps} />
    </View>
  );
  // The `!!` checks keep an empty string from ending up directly in a `View`, where React Native
  // expects text to be inside `Text`.
  return (
    <View style={[styles.card, { backgroundColor: colors.backgroundPrimary }]}>
      {(!!overTitle || onClose) && (
        <View style={styles.header}>
          {!!overTitle && (
            <Text size={isSmallOrLess ? TextSize.size10 : TextSize.size12} variant={TextVariant.Success}>
              {overTitle}
            </Text>
          )}
          {onClose && (
            <Pressable
              role="button"
              aria-label={lang(close)}
              hitSlop={12}
              onPress={callbacks.onCloseBanner}
              style={styles.close}
            >
              <Icon name={IconName.Close} size={IconSize.Medium} color={colors.iconDarkInversed} />
            </Pressable>
          )}
        </View>
      )}
      <Text role="heading" aria-level={2} size={isSmallOrLess ? TextSize.size16 : TextSize.size24}>
        {title}
      </Text>
      {!isSmallOrLess && <View style={styles.spacer} />}
      {!!description && (
        <Text size={isSmallOrLess ? TextSize.size12 : TextSize.size16} variant={TextVariant.Secondary}>
          {description}
        </Text>
      )}
      {(primaryButton ?? secondaryButton) && (
        <View style={styles.buttons}>
          {primaryButton && showSpinner && <Spinner />}
          {primaryButton && button(ButtonType.Primary, primaryButton)}
          {secondaryButton && button(ButtonType.Secondary, secondaryButton)}
        </View>
      )}
    </View>
  );
}

/**
 * The automatic left margin holds the close button at the right edge even without an `overTitle`.
 * Buttons wrap to a new line when they don't fit; small ones grow to share the row, up to 150
 * each.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: GridBasis,
    paddingVertical: 2 * GridBasis,
    paddingLeft: 3 * GridBasis,
    paddingRight: 2 * GridBasis,
    borderRadius: GridBasis,
  },
  header: { flexDirection: 'row', alignItems: 'center' },
  close: { marginLeft: 'auto' },
  spacer: { height: GridBasis },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: GridBasis, marginTop: 2 * GridBasis },
  button: { minWidth: 200 },
  smallButton: { flexGrow: 1, maxWidth: 150 },
});
