/*
 * Draws a toast as a row and reports what the user does with it, without any state or timer of its
 * own. The item that renders it decides what a press, a hover or the close button leads to, and
 * can add a progress bar as `children`. Colours, sizes and the success icon come from the theme,
 * whose `rich` trait tells the two designs apart. `getToastColor` is shared with the item, so that
 * the icon and the progress bar match.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { shieldAgainstDoubleTap } from '../../foundations/root/useShield';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { type ThemeDefinition } from '../../foundations/theme/themes';
import { useTheme } from '../../foundations/theme/useTheme';
import { getBoxShadow } from '../select/listSurface';
import { ToastSeverity } from './enumerations';
import { type ToastMessage } from './ToastContext';

/**
 * The colours are roles that `getToastColor` looks up in the current theme. An `iconColor` on the
 * toast takes precedence over them.
 */
const severityStyles: Record<ToastSeverity, { icon: IconName; color: ColorRole }> = {
  [ToastSeverity.Info]: { icon: IconName.Info, color: 'interactiveNeutral' },
  [ToastSeverity.Alert]: { icon: IconName.InfoWarning, color: 'interactiveAlert' },
  [ToastSeverity.Error]: { icon: IconName.Error, color: 'interactiveError' },
  [ToastSeverity.Success]: { icon: IconName.RadioActive1, color: 'interactiveSuccess' },
};

/**
 * The intersection makes `onClose` mandatory here, although it is optional in `ToastMessage`. Here
 * it is the request to close, so the fading toast passes a function that only starts the fade.
 */
type ToastBodyProps = ToastMessage & {
  onClose: () => void;
  /**
   * Called at the start of a press on the toast or its text, but not on the action or the close
   * button. The items use it to stop the timer.
   */
  onPressIn: () => void;
  /** Called when the toast is hovered or its text is focused. `onLeave` is called when this ends. */
  onEnter?: () => void;
  onLeave?: () => void;
  style?: ViewStyle;
  /**
   * Rendered last in the row. A progress bar positions itself absolutely, so it takes no space
   * from the text.
   */
  children?: ReactNode;
};

/** Toast content for the current and the older design, with an icon, a message, an action and a close button. */
export function ToastBody({
  message,
  severity,
  icon,
  iconColor,
  action,
  testID,
  style,
  onClose,
  children,
  onPress,
  onPressIn,
  onEnter,
  onLeave,
}: ToastBodyProps) {
  const theme = useTheme();
  const { rich, successIcon } = theme.traits.toast;
  // The success icon depends on the theme, the others are fixed. Without a severity, the result is
  // undefined and the next line falls back to `icon`.
  const severityIcon = severity === ToastSeverity.Success ? successIcon : severity && severityStyles[severity].icon;
  const name = severityIcon ?? icon;
  const textContainerStyle = rich ? styles.text : styles.plainText;
  const text = (
    <Text
      size={rich ? TextSize.size14 : TextSize.size15}
      weight={rich ? TextWeight.Regular : TextWeight.Medium}
      variant={TextVariant.Light}
    >
      {message}
    </Text>
  );
  // The outer pressable covers the whole toast, including the icon and the padding, but stays out
  // of the tab order and the accessibility tree, so that the controls inside can be reached one by
  // one. The innermost pressable handles a press. Therefore the text needs its own copies of
  // `onPress` and `onPressIn`, and a press on it still calls `onPress` only once.
  return (
    <Pressable
      tabIndex={-1}
      accessible={false}
      testID={testID}
      onPress={onPress}
      onPressIn={onPressIn}
      onPointerEnter={onEnter}
      onPointerLeave={onLeave}
      style={[styles.row, { backgroundColor: theme.colors.backgroundDark }, getBoxShadow(theme), style]}
    >
      <View style={styles.icon}>
        {name && <Icon name={name} size={24} color={getToastColor({ severity, iconColor }, theme)} />}
      </View>
      {onPress ? (
        <Pressable
          role="button"
          onPress={onPress}
          onPressIn={onPressIn}
          onFocus={onEnter}
          onBlur={onLeave}
          style={[textContainerStyle, styles.pressable]}
        >
          {text}
        </Pressable>
      ) : (
        <View style={textContainerStyle}>{text}</View>
      )}
      {action && (
        <Pressable role="button" onPress={() => action.onPress()} style={styles.action}>
          <Text size={TextSize.size14} weight={TextWeight.SemiBold} variant={TextVariant.Quaternary}>
            {action.label}
          </Text>
        </Pressable>
      )}
      <View style={styles.close}>
        <Button
          type={ButtonType.Transparent}
          size={ButtonSize.Small}
          icon={IconName.Close}
          iconColor={theme.colors.iconLight}
          onPress={() => {
            shieldAgainstDoubleTap();
            onClose();
          }}
        />
      </View>
      {children}
    </Pressable>
  );
}

/** Returns the colour for a toast's icon and progress bar. */
export const getToastColor = (
  { iconColor, severity }: Pick<ToastMessage, 'iconColor' | 'severity'>,
  { colors }: ThemeDefinition,
) => iconColor || colors[severity ? severityStyles[severity].color : 'fontLight'];

/**
 * The negative `outlineOffset` draws the focus outline inside the element, because the fading
 * toast clips whatever extends beyond its edges. With a grid basis of 8 px, the icon area is 12 +
 * 24 + 12 = 48 px high, the same as the close button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 5, cursor: 'auto' },
  icon: { padding: 1.5 * GridBasis, paddingRight: GridBasis },
  text: { flex: 1, justifyContent: 'center', paddingVertical: 1.5 * GridBasis, paddingRight: GridBasis },
  plainText: { flex: 1, justifyContent: 'center', paddingVertical: 14, paddingRight: 16 },
  pressable: { outlineOffset: -3 },
  action: {
    outlineOffset: -3,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingLeft: GridBasis,
    paddingRight: 0.5 * GridBasis,
  },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
