import { useContext } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Icon,
  IconName,
  IconSize,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  Theme,
  useTheme,
} from '~/design-system/funding';
import { sharedMessages } from '../locales/sharedMessages';
import { FlowTitleContext, focusableTextProps } from '../ui/stepFocus';

export type NavigationBarProps = {
  label: string;
  isFirstStep: boolean;
  isLastStep: boolean;
  onBack?: () => void;
  onClose: () => void;
};

/**
 * Returns a smaller font size for longer titles, so that they fit between the buttons. East Asian characters are twice
 * as wide, so they count twice.
 */
const getTitleFontSize = (label: string) => {
  const length = label.length + (label.match(/[\u3000-\u9fff]/g)?.length ?? 0);
  if (length > 28) return TextSize.size12;
  if (length > 22) return TextSize.size14;
  return length > 16 ? TextSize.size16 : TextSize.size20;
};

/** Largest font scale at which the title and the buttons fit side by side on most phones. */
const MAX_FONT_SIZE_MULTIPLIER = 1.3;

/** Navigation bar above a flow in the app. The first and last steps have no back button. */
export function NavigationBar({ label, isFirstStep, isLastStep, onBack, onClose }: NavigationBarProps) {
  const { lang } = useLocale();
  const { type, colors } = useTheme();
  const hasBackButton = !isFirstStep && !isLastStep;
  const closeLabelKey = isLastStep ? 'close' : 'cancel';
  return (
    <View style={styles.bar}>
      <View style={hasBackButton ? styles.side : styles.free}>
        {hasBackButton && (
          <Pressable role="button" aria-label={lang(sharedMessages.back)} onPress={onBack} style={styles.press}>
            <Icon name={IconName.ChevronLeft} size={IconSize.Large} color={colors.fontPrimary} />
          </Pressable>
        )}
      </View>
      <View style={styles.label}>
        <Text
          {...focusableTextProps}
          ref={useContext(FlowTitleContext)}
          role="heading"
          aria-level={1}
          size={getTitleFontSize(label)}
          weight={TextWeight.Bold}
          align={TextAlign.Center}
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
        >
          {label}
        </Text>
      </View>
      <View style={[styles.side, styles.end]}>
        <Pressable role="button" onPress={onClose} style={styles.press}>
          <Text
            size={TextSize.size14}
            weight={TextWeight.Light}
            maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
            variant={type === Theme.Dark ? TextVariant.Light : TextVariant.Secondary}
          >
            {/* The hub has no funding translations in the app, so this falls back to the design system. */}
            {lang({ ...sharedMessages[closeLabelKey], defaultMessage: lang(closeLabelKey) })}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', minHeight: 48, alignItems: 'center' },
  // Grows if necessary, because long translations of "Cancel" need more space.
  side: { minWidth: '20%' },
  end: { alignItems: 'flex-end' },
  // Without a back button, a long title can extend further to the left.
  free: { flexBasis: 0, flexGrow: 1000, maxWidth: '20%' },
  label: { flexGrow: 1, flexShrink: 1 },
  press: { minHeight: 48, minWidth: 48, paddingHorizontal: 12, justifyContent: 'center' },
});
