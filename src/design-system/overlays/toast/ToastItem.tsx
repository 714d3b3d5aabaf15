import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { AccessibilityInfo, Platform, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { after } from '~/platform/clock';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { Icon } from '../../foundations/icons/Icon';
import { IconName } from '../../foundations/icons/IconName';
import { TextSize, TextVariant, TextWeight } from '../../foundations/text/enumerations';
import { Text } from '../../foundations/text/Text';
import { GridBasis } from '../../foundations/theme/grid';
import { type ColorRole } from '../../foundations/theme/palettes';
import { getShadowCss } from '../../foundations/theme/shadows';
import { Theme } from '../../foundations/theme/Theme';
import { type ThemeDefinition } from '../../foundations/theme/themes';
import { useTheme } from '../../foundations/theme/useTheme';
import { ToastSeverity } from './enumerations';
import { type ToastMessage } from './ToastContext';
import { useToastTimer } from './useToastTimer';

const severities: Record<ToastSeverity, { icon: IconName; color: ColorRole }> = {
  [ToastSeverity.Info]: { icon: IconName.Info, color: 'interactiveNeutral' },
  [ToastSeverity.Alert]: { icon: IconName.InfoWarning, color: 'interactiveAlert' },
  [ToastSeverity.Error]: { icon: IconName.Error, color: 'interactiveError' },
  [ToastSeverity.Success]: { icon: IconName.RadioActive1, color: 'interactiveSuccess' },
};

const FADE = 150;

/** One toast. It only reports that it has closed: its owner removes it. */
export function ToastItem(props: ToastMessage) {
  const { traits } = useTheme();
  const { severity, message } = props;
  const isUrgent = severity === ToastSeverity.Error || severity === ToastSeverity.Alert;
  useEffect(() => {
    // iPhones know no live regions.
    if (Platform.OS === 'ios' && message) AccessibilityInfo.announceForAccessibility(message);
  }, [message]);
  const Item = traits.toast.rich ? FadingToast : PlainToast;
  return (
    <View role={isUrgent ? 'alert' : 'status'} aria-live={isUrgent ? 'assertive' : 'polite'}>
      <Item {...props} />
    </View>
  );
}

function FadingToast(props: ToastMessage) {
  const theme = useTheme();
  const {
    timeout = theme.traits.toast.duration ?? 0,
    autoHide = true,
    stopTimeoutOnContentPress,
    onPress,
    onClose,
  } = props;
  const [isHovered, setIsHovered] = useState(false);
  const [isKept, setIsKept] = useState(false);
  const [isClosing, setIsClosing] = useState(false);
  const close = () => setIsClosing(true);

  const isRunning = autoHide && !isHovered && !isKept && !isClosing;
  const progress = useToastTimer(timeout, isRunning, close);

  const opacity = useSharedValue(0);
  const faded = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const notifyClose = useEffectEvent(() => onClose?.());
  useEffect(() => {
    opacity.set(withTiming(isClosing ? 0 : 1, { duration: FADE, easing: Easing.inOut(Easing.ease) }));
    return isClosing ? after(FADE, () => notifyClose()) : undefined;
  }, [isClosing, opacity]);

  return (
    <Animated.View style={faded}>
      <Body
        {...props}
        style={styles.body}
        onPointerEnter={() => setIsHovered(true)}
        onPointerLeave={() => setIsHovered(false)}
        onPressIn={() => setIsKept((before) => before || !!stopTimeoutOnContentPress)}
        onPress={onPress}
        onClose={close}
      >
        {autoHide && timeout > 0 && <ProgressBar progress={progress} color={toastColor(props, theme)} />}
      </Body>
    </Animated.View>
  );
}

/** The toast of the detail screens: it comes and goes at once. */
function PlainToast(props: ToastMessage) {
  const { traits } = useTheme();
  const { timeout = traits.toast.duration ?? 0, stopTimeoutOnContentPress, onPress, onClose } = props;
  const [isKept, setIsKept] = useState(false);
  useToastTimer(timeout, !isKept, () => onClose?.());
  return (
    <Body
      {...props}
      action={undefined}
      onPressIn={() => setIsKept((before) => before || !!stopTimeoutOnContentPress)}
      onPress={onPress}
      onClose={() => onClose?.()}
    />
  );
}

type BodyProps = ToastMessage & {
  onClose: () => void;
  onPressIn: () => void;
  onPointerEnter?: () => void;
  onPointerLeave?: () => void;
  style?: ViewStyle;
  children?: ReactNode;
};

function Body({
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
  onPointerEnter,
  onPointerLeave,
}: BodyProps) {
  const theme = useTheme();
  const { rich, successIcon } = theme.traits.toast;
  const severityIcon = severity === ToastSeverity.Success ? successIcon : severity && severities[severity].icon;
  const name = severityIcon ?? icon;
  return (
    <Pressable
      tabIndex={-1}
      accessible={false}
      testID={testID}
      onPress={onPress}
      onPressIn={onPressIn}
      onPointerEnter={onPointerEnter}
      onPointerLeave={onPointerLeave}
      style={[styles.row, { backgroundColor: theme.colors.backgroundDark }, toastShadow(theme), style]}
    >
      <View style={styles.icon}>
        {name && <Icon name={name} size={24} color={toastColor({ severity, iconColor }, theme)} />}
      </View>
      <View style={rich ? styles.text : styles.plainText}>
        <Text
          size={rich ? TextSize.size14 : TextSize.size15}
          weight={rich ? TextWeight.Regular : TextWeight.Medium}
          variant={TextVariant.Light}
        >
          {message}
        </Text>
      </View>
      {action && (
        <View style={styles.action}>
          <Text
            size={TextSize.size14}
            weight={TextWeight.SemiBold}
            variant={TextVariant.Quaternary}
            onPress={() => action.onPress()}
          >
            {action.label}
          </Text>
        </View>
      )}
      <View style={styles.close}>
        <Button
          type={ButtonType.Transparent}
          size={ButtonSize.Small}
          icon={IconName.Close}
          iconColor={theme.colors.iconLight}
          onPress={onClose}
        />
      </View>
      {children}
    </Pressable>
  );
}

/** The colour of a toast's icon and time bar. */
const toastColor = (
  { iconColor, severity }: Pick<ToastMessage, 'iconColor' | 'severity'>,
  { colors }: ThemeDefinition,
) => iconColor || colors[severity ? severities[severity].color : 'fontLight'];

interface ProgressBarProps {
  progress: SharedValue<number>;
  color: string;
}

/** Empties to the left. The fill is moved, not narrowed, so nothing is laid out while it moves. */
function ProgressBar({ progress, color }: ProgressBarProps) {
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: `${progress.get() - 100}%` }] }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, { backgroundColor: color }, moved]} />
    </View>
  );
}

const toastShadow = ({ type, colors }: ThemeDefinition) =>
  getShadowCss({
    color: colors.shadow,
    offsetX: 0,
    offsetY: 6,
    radius: 24,
    opacity: type === Theme.Light ? 0.1 : 0.48,
    elevation: 4,
  });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 5, cursor: 'auto' },
  body: { alignItems: 'center', minHeight: 48, overflow: 'hidden' },
  icon: { padding: 1.5 * GridBasis, paddingRight: GridBasis },
  text: { flex: 1, justifyContent: 'center', paddingVertical: 1.5 * GridBasis, paddingRight: GridBasis },
  plainText: { flex: 1, justifyContent: 'center', paddingVertical: 14, paddingRight: 16 },
  action: { justifyContent: 'center', paddingLeft: GridBasis, paddingRight: 0.5 * GridBasis },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  track: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
