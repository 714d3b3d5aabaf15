/*
 * Renders text with the colours and line heights of the current theme, and makes pressable text
 * usable with a keyboard. `Text` resolves its props to plain values, which `textStyle` turns into
 * a registered style and keeps in a cache shared by all instances. If there is an `onPress`,
 * `getPressProps` adds the role and, in browsers, the keyboard handling. The theme is read without
 * its layout, since nothing here depends on the size of an area.
 */
import { type ReactNode, type Ref } from 'react';
import {
  Platform,
  StyleSheet,
  Text as PlatformText,
  type TextProps as PlatformTextProps,
  type TextStyle,
} from 'react-native';
import { type ColorRole } from '../theme/palettes';
import { Theme } from '../theme/Theme';
import { type ThemeDefinition } from '../theme/themes';
import { useThemeWithoutLayout } from '../theme/useTheme';
import {
  TextAlign,
  TextDecorator,
  type TextLineHeight,
  TextSize,
  TextTransform,
  TextVariant,
  TextWeight,
} from './enumerations';

export interface TextProps extends PlatformTextProps {
  size?: TextSize;
  variant?: TextVariant;
  weight?: TextWeight;
  align?: TextAlign;
  transform?: TextTransform;
  decorator?: TextDecorator;
  /** Extra space between characters, in pixels. */
  letterSpacing?: number;
  lineHeightVariant?: TextLineHeight;
  /** Multiple of the font size. Overrides `lineHeightVariant`. */
  lineHeight?: number;
  children?: ReactNode;
  ref?: Ref<PlatformText>;
}

/**
 * Keyed by the enum's values. `Primary` and `Inversed` are absent: `textColor` falls back to
 * `fontPrimary` for the first and handles the second itself. Any new variant without an entry here
 * would also silently get `fontPrimary`.
 */
const variantColors: Partial<Record<TextVariant, ColorRole>> = {
  [TextVariant.Secondary]: 'fontSecondary',
  [TextVariant.Tertiary]: 'fontTertiary',
  [TextVariant.Quaternary]: 'fontQuaternary',
  [TextVariant.Error]: 'fontError',
  [TextVariant.ErrorOnSupport]: 'fontErrorOnSupport',
  [TextVariant.Success]: 'fontSuccess',
  [TextVariant.SuccessOnSupport]: 'fontSuccessOnSupport',
  [TextVariant.Alert]: 'fontAlert',
  [TextVariant.AlertOnSupport]: 'fontAlertOnSupport',
  [TextVariant.Info]: 'interactivePrimary',
  [TextVariant.InfoOnSupport]: 'fontInfoOnSupport',
  [TextVariant.Light]: 'fontLight',
  [TextVariant.LightInversed]: 'fontLightInversed',
  [TextVariant.Dark]: 'fontDark',
  [TextVariant.DarkInversed]: 'fontDarkInversed',
  [TextVariant.Disabled]: 'fontDisabled',
  [TextVariant.Neutral]: 'fontNeutral',
  [TextVariant.OnboardingPrimary]: 'fontOnboardingPrimary',
  [TextVariant.InteractiveAlert]: 'interactiveAlert',
  [TextVariant.TabSelectedPrimary]: 'fontTabSelectedPrimary',
  [TextVariant.TabUnselectedPrimary]: 'fontTabUnselectedPrimary',
};

export function textColor(variant: TextVariant, { type, colors }: ThemeDefinition): string {
  // Depends on the theme type, so it can't be a single role in `variantColors`.
  if (variant === TextVariant.Inversed) return type === Theme.Light ? colors.fontLight : colors.fontDark;
  return colors[variantColors[variant] ?? 'fontPrimary'];
}

const lineHeights: Record<TextLineHeight, number> = { tight: 1.3, normal: 1.5, relaxed: 1.7 };

export function Text({
  size = TextSize.size16,
  variant = TextVariant.Primary,
  weight = TextWeight.Regular,
  align = TextAlign.Left,
  transform = TextTransform.None,
  decorator = TextDecorator.None,
  letterSpacing = 0,
  lineHeightVariant,
  lineHeight,
  style,
  ...rest
}: TextProps) {
  const theme = useThemeWithoutLayout();
  // If the theme has a default line height, an explicit `lineHeight` wins, then the variant, then
  // that default. Without one, `lineHeightVariant` has no effect, and a missing or zero
  // `lineHeight` leaves the choice to the platform.
  const resolvedLineHeight = theme.traits.textLineHeight
    ? (lineHeight ?? (lineHeightVariant ? lineHeights[lineHeightVariant] : theme.traits.textLineHeight))
    : lineHeight || undefined;
  const baseStyle = textStyle(
    textColor(variant, theme),
    size,
    weight,
    align,
    transform,
    decorator,
    letterSpacing,
    resolvedLineHeight,
  );
  const { onPress, role = 'button' } = rest;
  // Text with any other explicit role keeps its own props, even if it has an `onPress`.
  const pressProps = onPress && (role === 'button' || role === 'link') ? getPressProps(role, onPress) : undefined;
  // `pressProps` comes after `rest`, so in browsers it replaces a caller's `tabIndex` and
  // `onKeyDown`. The caller's `style` comes last and overrides the base style.
  return <PlatformText {...rest} {...pressProps} style={style ? [baseStyle, style] : baseStyle} />;
}

/**
 * Entries are never removed, so the map grows with each new combination of values.
 */
const styles = new Map<string, TextStyle>();

/** Cached, because thousands of text components share a few dozen styles. */
function textStyle(
  color: string,
  size: TextSize,
  fontWeight: TextWeight,
  textAlign: TextAlign,
  textTransform: TextTransform,
  decorator: TextDecorator,
  letterSpacing: number,
  lineHeight: number | undefined,
): TextStyle {
  // Has to contain every parameter. If one were left out, texts that differ only in it would share
  // the style that was created first.
  const key = `${color} ${size} ${fontWeight} ${textAlign} ${textTransform} ${decorator} ${letterSpacing} ${lineHeight}`;
  const cached = styles.get(key);
  if (cached) return cached;

  // React Native takes the line height in pixels, not as a multiple: size 16 with `tight` gives
  // 1.3 × 16 = 20.8.
  const fontSize = Number(size);
  const { registeredStyle } = StyleSheet.create({
    registeredStyle: {
      color,
      fontFamily: 'System',
      fontSize,
      fontWeight,
      textAlign,
      textTransform,
      ...(decorator !== TextDecorator.None && { textDecorationLine: decorator, textDecorationColor: color }),
      ...(letterSpacing !== 0 && { letterSpacing }),
      ...(lineHeight !== undefined && { lineHeight: lineHeight * fontSize }),
    },
  });
  styles.set(key, registeredStyle);
  return registeredStyle;
}

/**
 * Makes pressable text a button for keyboards and screen readers. Use the role `link` within a sentence, because
 * browsers break the line before and after a button.
 */
function getPressProps(role: 'button' | 'link', onPress: NonNullable<PlatformTextProps['onPress']>): PlatformTextProps {
  if (Platform.OS !== 'web') return { role };
  const onKeyDown = (event: { key: string; preventDefault: () => void }) => {
    // Enter activates both roles, but the space bar only buttons, as with native elements in
    // browsers.
    if (event.key !== 'Enter' && (event.key !== ' ' || role === 'link')) return;
    // Otherwise, the space bar would also scroll the page.
    event.preventDefault();
    // The handler receives the keyboard event, so it can't rely on press coordinates.
    onPress(event as never);
  };
  return { role, tabIndex: 0, onKeyDown } as PlatformTextProps;
}
