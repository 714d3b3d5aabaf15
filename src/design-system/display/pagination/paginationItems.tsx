/*
 * Renders the parts of a pagination row: page buttons, arrow buttons, a page number input with its
 * total, and placeholders for gaps. The current page belongs to the caller, which passes it in as
 * props and learns about a requested page through `onPress` or `onChange`. Only the input keeps
 * state of its own, a draft of the typed number. The theme's `hasSeparateCounter` trait switches
 * the parts between an older and a newer design. In narrow windows, the buttons may also shrink
 * below their usual 40 pixels.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { InputSize, InputStatus, InputType, InputValueAligment, InputVariant } from '../../controls/input/enumerations';
import { Input } from '../../controls/input/Input';
import { useAccessibilityLabel } from '../../controls/useAccessibilityLabel';
import { useHighlight } from '../../controls/useHighlight';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { IconSize } from '../../foundations/icons/IconSize';
import { useLocale } from '../../foundations/locale/useLocale';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { useTheme } from '../../foundations/theme/useTheme';
import { ThemeZone } from '../../foundations/theme/zones';
import { getCurrentItemProps } from '../getCurrentItemProps';

/** On phones, the longest row of page buttons fits only if the buttons shrink. */
const useIsNarrowWindow = () => useTheme().zone.layout.width < ThemeZone.sizes.small;

/**
 * Button for a single page. The outer `Pressable` defines the area that reacts to presses, and the
 * inner `View` draws the coloured shape, so the shape can be lower than the 40 pixels of the
 * button.
 */
export function PageItem({
  pageNumber,
  isActive,
  onPress,
}: {
  pageNumber: number;
  isActive: boolean;
  onPress: (page: number) => void;
}) {
  const { colors, traits } = useTheme();
  const { lang } = useLocale();
  const { isHighlighted, highlightProps } = useHighlight();
  // `cell` is the height of the coloured shape, not of the button. `font` is only compared with
  // 10, so other values result in 16-pixel text.
  const { cell, font, hasSeparateCounter: isOlder } = traits.pagination;
  const isNarrow = useIsNarrowWindow();
  // The active page ignores highlighting, which would otherwise replace the colours that mark it
  // as current.
  const isHovered = isHighlighted && !isActive;
  // In the older design, hovering changes only the text colour.
  const hoverFill = isOlder ? colors.transparent : colors.interactiveTertiaryHover;
  const colorRole = isActive ? 'interactiveLightInversed' : isHovered ? 'fontSecondary' : 'fontPrimary';
  // The order of the styles matters because later entries win. `tight` has to follow `cell` to
  // lower its minimum width, and `tightPage` has to follow the inline padding to remove it.
  // Otherwise, the newer design would reserve 2 × 16 = 32 pixels for padding alone, and the button
  // could hardly shrink.
  return (
    <Pressable
      {...highlightProps}
      {...getCurrentItemProps(isActive)}
      role="button"
      aria-label={`${lang('page')} ${pageNumber}`}
      onPress={() => onPress(pageNumber)}
      style={({ pressed }) => [styles.cell, isNarrow && styles.tight, pressed && styles.pressed]}
    >
      <View
        style={[
          styles.page,
          { height: cell, borderRadius: isOlder ? cell / 2 : 4, paddingHorizontal: isOlder ? 8 : 16 },
          isNarrow && !isOlder && styles.tightPage,
          { backgroundColor: isActive ? colors.interactivePrimary : isHovered ? hoverFill : colors.transparent },
        ]}
      >
        <Text
          size={font === 10 ? TextSize.size10 : TextSize.size16}
          weight={isOlder ? TextWeight.Bold : TextWeight.Regular}
          style={{ color: colors[colorRole] }}
        >
          {pageNumber}
        </Text>
      </View>
    </Pressable>
  );
}

interface IconItemProps {
  iconName: IconName;
  /** Defaults to the icon's name. */
  'aria-label'?: string;
  /**
   * Page that the arrow opens, not the current page.
   */
  pageNumber: number;
  onPress: (page: number) => void;
  disabled?: boolean;
}

/** Arrow button that opens another page. */
export function IconItem({ iconName, 'aria-label': label, pageNumber, onPress, disabled = false }: IconItemProps) {
  const { colors, traits } = useTheme();
  const { isHighlighted, highlightProps } = useHighlight();
  const name = useAccessibilityLabel({ 'aria-label': label, icon: iconName });
  const isOlder = traits.pagination.hasSeparateCounter;
  const isNarrow = useIsNarrowWindow();
  // A disabled arrow shows no hover effect, so it doesn't look pressable.
  const isHovered = isHighlighted && !disabled;
  const colorRole = disabled ? 'fontDisabled' : isHovered ? 'fontSecondary' : 'iconDarkInversed';
  return (
    <Pressable
      {...highlightProps}
      role="button"
      aria-label={name}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => onPress(pageNumber)}
      style={({ pressed }) => [
        styles.cell,
        isNarrow && styles.tight,
        { backgroundColor: isHovered && !isOlder ? colors.interactiveTertiaryHover : colors.transparent },
        pressed && styles.pressed,
      ]}
    >
      <Icon name={iconName} size={isOlder ? IconSize.Small : IconSize.Medium} color={colors[colorRole]} />
    </Pressable>
  );
}

interface InputItemProps {
  /**
   * Current page. It is the initial value of the field, its key and the number that a typed page
   * is compared with.
   */
  pageNumber: number;
  pageCount: number;
  /**
   * Has no effect in the older design, which uses the medium size.
   */
  size: InputSize;
  /**
   * Called on blur, and only with a page between 1 and `pageCount` that differs from `pageNumber`.
   */
  onChange: (page: number) => void;
}

/**
 * Input for the page number. A new number takes effect when the field loses focus. The key resets the field when the
 * page changes.
 */
export const InputItem = (props: InputItemProps) => <PageNumberField key={props.pageNumber} {...props} />;

/**
 * Keeps the typed number as a draft until the field loses focus, so that typing "12" doesn't open
 * page 1 on the way.
 */
function PageNumberField({ pageNumber, pageCount, size, onChange }: InputItemProps) {
  const { traits } = useTheme();
  const { lang } = useLocale();
  const [isFocused, setIsFocused] = useState(false);
  // `useState` reads `pageNumber` only on mount. The field therefore relies on the key set by
  // `InputItem` to show a page that was changed elsewhere, for example with an arrow.
  const [typedPage, setTypedPage] = useState<number | undefined>(pageNumber);
  // The upper limit is checked here because the input receives only a minimum. With 12 pages, 1
  // and 12 are valid, while 0, 13 and undefined aren't.
  const isValid = typedPage !== undefined && typedPage > 0 && typedPage <= pageCount;
  const isOlder = traits.pagination.hasSeparateCounter;
  return (
    <View style={styles.field}>
      <Input
        type={InputType.Number}
        aria-label={lang('page')}
        size={isOlder ? InputSize.Medium : size}
        variant={isOlder ? InputVariant.PrimaryBordered : InputVariant.Primary}
        valueAligment={InputValueAligment.Left}
        validationIcon={false}
        status={isFocused ? InputStatus.Active : isValid ? InputStatus.Default : InputStatus.Invalid}
        value={typedPage}
        min={1}
        step={1}
        precision={0}
        onChange={setTypedPage}
        onFocus={() => setIsFocused(true)}
        onBlur={() => {
          // Ends the active status even if the number is rejected, which lets the invalid status
          // appear. It stays hidden while the user is typing.
          setIsFocused(false);
          // On page 3 of 12, typing 7 calls `onChange(7)`. Typing 15 calls nothing and leaves 15
          // in the field, marked as invalid.
          if (isValid && typedPage !== pageNumber) onChange(typedPage);
        }}
      />
    </View>
  );
}

/** Text such as "of 12" after the page input. */
export function PageCount({ pageCount }: { pageCount: number }) {
  const { traits } = useTheme();
  const { lang } = useLocale();
  return (
    <View style={styles.placeholder}>
      <Text
        size={traits.pagination.hasSeparateCounter ? TextSize.size10 : TextSize.size14}
        variant={TextVariant.Secondary}
      >
        {lang('pagination_page_counter', { pageCount })}
      </Text>
    </View>
  );
}

/**
 * Replaces omitted page buttons or a missing arrow button. Keeps the row's height and, in the older design, the width
 * of a button.
 */
export function Placeholder({ text }: { text?: string }) {
  const { traits } = useTheme();
  // In the older design, an empty placeholder is as wide as a button, so the other items don't
  // move when an arrow is missing. In the newer design, it takes up no width without text.
  const isOlder = traits.pagination.hasSeparateCounter;
  return (
    <View style={[styles.placeholder, isOlder && styles.emptySlot]}>
      {text && (
        <Text size={isOlder ? TextSize.size10 : TextSize.size16} variant={TextVariant.Secondary}>
          {text}
        </Text>
      )}
    </View>
  );
}

/**
 * `tight` starts at 40 pixels and lets a button shrink until it is as wide as a medium icon, so an
 * arrow still fits.
 */
const styles = StyleSheet.create({
  cell: { minWidth: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 4, outlineOffset: 1 },
  page: { alignItems: 'center', justifyContent: 'center' },
  tight: { width: 40, minWidth: IconSize.Medium, flexShrink: 1 },
  tightPage: { alignSelf: 'stretch', paddingHorizontal: 0 },
  pressed: { opacity: 0.5 },
  field: { width: 60, marginRight: 8 },
  placeholder: { height: 40, alignItems: 'center', justifyContent: 'center' },
  emptySlot: { width: 40 },
});
