import { type Ref } from 'react';
import { Platform, Pressable, StyleSheet, Text, type View, type ViewStyle } from 'react-native';
import { Icon } from '../../foundations/icons/Icon';
import { type IconName } from '../../foundations/icons/IconName';
import { type TextTransform } from '../../foundations/text/enumerations';
import { useTheme } from '../../foundations/theme/useTheme';
import { getTextBoxHeightStyle } from '../getTextBoxHeightStyle';
import { getHitSlop } from '../getHitSlop';
import { colorTransition } from '../colorTransition';
import { useHighlight } from '../useHighlight';
import { useAccessibilityLabel } from '../useAccessibilityLabel';
import { getButtonColors, getButtonMetrics } from './buttonAppearance';
import { type ButtonSize, type ButtonType, IconPosition } from './enumerations';
import { ButtonLoadingStripe } from './ButtonLoadingStripe';
import { useRestoreFocusWhenEnabled } from './useRestoreFocusWhenEnabled';

export interface ButtonProps {
  /** Defaults to the title or, if there is none, the icon's name. */
  'aria-label'?: string;
  'aria-expanded'?: boolean;
  'aria-haspopup'?: 'menu' | 'listbox' | 'dialog';
  'aria-describedby'?: string;
  /** Defaults to `Primary`. */
  type?: ButtonType;
  size?: ButtonSize;
  /** If omitted, the button is a square with only the icon. */
  title?: string;
  titleVariant?: TextTransform;
  icon?: IconName;
  iconPosition?: IconPosition;
  /** Overrides the icon's colour in every state. */
  iconColor?: string;
  iconSize?: number;
  disabled?: boolean;
  loading?: boolean;
  /**
   * Whether a button with a title fills its container's width. Set this to false in a column that is sized to its
   * content, because phones would otherwise show the title off-centre. The button fills such a column anyway.
   */
  stretch?: boolean;
  /** Sizes the button to its content and aligns it to the start of its container. */
  fit?: boolean;
  /** Overrides the horizontal padding, for buttons that share a row. */
  padding?: number;
  backgroundColor?: string;
  borderColor?: string;
  borderRadius?: number;
  onPress?: () => void;
  testID?: string;
  ref?: Ref<View>;
}

/** Button that is highlighted on hover or, on phones, while pressed. */
export function Button({
  type,
  size,
  title,
  titleVariant,
  icon,
  iconPosition = IconPosition.Left,
  iconColor,
  iconSize,
  disabled = false,
  loading = false,
  stretch = true,
  fit = false,
  padding: customPadding,
  backgroundColor,
  borderColor,
  borderRadius,
  onPress,
  testID,
  ref,
  ...aria
}: ButtonProps) {
  const theme = useTheme();
  const name = useAccessibilityLabel({ 'aria-label': aria['aria-label'], title, icon });
  const { isHighlighted, highlightProps } = useHighlight();
  const focusProps = useRestoreFocusWhenEnabled(disabled || loading);

  const metrics = getButtonMetrics(size);
  const colors = getButtonColors(theme, {
    type,
    isDisabled: disabled,
    isLoading: loading,
    isHighlighted,
    backgroundColor,
    borderColor,
    iconColor,
  });
  const iconSide = icon && title ? iconPosition : undefined;
  const padding = (side: IconPosition) => {
    const defaultPadding = iconSide === side ? metrics.paddingAtIcon : metrics.padding;
    return (title ? (customPadding ?? defaultPadding) : 0) + (loading ? 2 : 0);
  };
  const surface: ViewStyle = {
    ...getTextBoxHeightStyle(metrics.height, title ? theme.zone.fontScale : 1),
    borderRadius: borderRadius ?? metrics.radius,
    borderWidth: loading ? 0 : 2,
    borderColor: colors.border,
    backgroundColor: colors.fill,
    paddingLeft: padding(IconPosition.Left),
    paddingRight: padding(IconPosition.Right),
    ...getButtonWidthStyle({ isSquare: !!icon && !title, height: metrics.height, fit, stretch: stretch && !!title }),
  };
  const iconElement = icon && <Icon name={icon} size={iconSize ?? metrics.iconSize} color={colors.icon} />;

  return (
    <Pressable
      {...aria}
      {...highlightProps}
      {...focusProps}
      ref={ref}
      role="button"
      aria-label={name}
      aria-busy={loading}
      aria-disabled={disabled || loading}
      disabled={disabled || loading}
      hitSlop={getHitSlop(metrics.height)}
      onPress={() => onPress?.()}
      testID={testID}
      style={[styles.surface, colorTransition, surface]}
    >
      {loading && <ButtonLoadingStripe />}
      {iconPosition === IconPosition.Left && iconElement}
      {!!title && (
        <Text
          style={[
            styles.title,
            {
              color: colors.title,
              fontSize: metrics.fontSize,
              textTransform: titleVariant,
              marginLeft: iconSide === IconPosition.Left ? metrics.gap : 0,
              marginRight: iconSide === IconPosition.Right ? metrics.gap : 0,
            },
          ]}
        >
          {title}
        </Text>
      )}
      {iconPosition === IconPosition.Right && iconElement}
    </Pressable>
  );
}

function getButtonWidthStyle({
  isSquare,
  height,
  fit,
  stretch,
}: Record<'isSquare' | 'fit' | 'stretch', boolean> & { height: number }): ViewStyle | undefined {
  if (isSquare) return { width: height };
  if (fit) return { alignSelf: 'flex-start' };
  return stretch ? { width: '100%' } : undefined;
}

const styles = StyleSheet.create({
  surface: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  title: {
    flexShrink: 1,
    fontFamily: 'System',
    fontWeight: Platform.OS === 'ios' ? '600' : '500',
    letterSpacing: 0,
    textAlign: 'center',
    overflow: 'hidden',
    marginBottom: Platform.OS === 'web' ? 1 : 0,
  },
});
