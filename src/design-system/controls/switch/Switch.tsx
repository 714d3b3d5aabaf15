/*
 * Draws a track with a thumb that slides when the value changes. A press or the space key calls
 * onChange with the opposite of the current value, and the thumb moves only after the owner passes
 * that value back. Switch takes the metrics and tints from the theme and hands the thumb's share
 * to Switcher, which animates its position.
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { getShadowCss } from '../../foundations/theme/shadows';
import { type SwitchMetrics, type SwitchTints, type Tint } from '../../foundations/theme/traits';
import { useTheme } from '../../foundations/theme/useTheme';
import { getKeyPressProps } from '../getKeyPressProps';
import { getHitSlop } from '../getHitSlop';
import { SwitchSize } from './SwitchSize';

export interface SwitchProps {
  /** Accessible name that describes the setting. */
  'aria-label': string;
  /**
   * Null and undefined count as off, so the first press then reports true.
   */
  value?: boolean | null;
  onChange?: (value: boolean) => void;
  disabled?: boolean;
  size?: SwitchSize;
  testID?: string;
}

/**
 * Tints while the switch is enabled. They set no opacity; the disabled tints come from the theme
 * instead.
 */
const enabledSwitchTints: Record<'on' | 'off', SwitchTints> = {
  on: { track: { role: 'interactivePrimary' }, thumb: { role: 'interactiveLight' } },
  off: { track: { role: 'interactiveSecondary' }, thumb: { role: 'interactiveLight' } },
};

/** Controlled switch for a setting that applies immediately. */
export function Switch({
  'aria-label': label,
  value,
  onChange,
  disabled = false,
  size = SwitchSize.Medium,
  testID,
}: SwitchProps) {
  const { colors, traits } = useTheme();
  const isOn = !!value;
  // The dimensions depend on the theme as well as on the size, so the same size can differ between
  // themes.
  const metrics = traits.switchSizes[size];
  const { width, height, padding, radius } = metrics;
  // The disabled state picks the table and the value picks the entry, so a disabled switch still
  // shows whether it is on.
  const { track, thumb } = (disabled ? traits.switchDisabled : enabledSwitchTints)[isOn ? 'on' : 'off'];
  const toggle = () => onChange?.(!isOn);

  return (
    <Pressable
      {...(!disabled && getKeyPressProps(' ', toggle))}
      role="switch"
      aria-label={label}
      aria-checked={isOn}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={getHitSlop(height)}
      onPress={toggle}
      testID={testID}
      style={[
        styles.track,
        { width, height, padding, borderRadius: radius, backgroundColor: colors[track.role], opacity: track.opacity },
      ]}
    >
      <Switcher
        metrics={metrics}
        tint={thumb}
        isOn={isOn}
        isRaised={!disabled}
        testID={testID && `${testID}_${isOn ? 'active' : 'inactive'}`}
      />
    </Pressable>
  );
}

interface SwitcherProps {
  /**
   * The thumb moves by its own width, so it ends flush with the padding only if the track is twice
   * the thumb plus twice the padding: for a thumb of 18 and a track of 42, the padding has to be
   * 3.
   */
  metrics: SwitchMetrics;
  tint: Tint;
  isOn: boolean;
  /**
   * Allows the thumb shadow, which also requires one in the theme. False while the switch is
   * disabled.
   */
  isRaised: boolean;
  testID: string | undefined;
}

/** Thumb of the switch, which moves by its own width. */
function Switcher({ metrics: { thumb }, tint, isOn, isRaised, testID }: SwitcherProps) {
  const { colors, traits, animations } = useTheme();
  return (
    <Animated.View
      testID={testID}
      style={[
        isRaised && traits.switchThumbShadow && getShadowCss(traits.switchThumbShadow),
        {
          width: thumb,
          height: thumb,
          borderRadius: thumb / 2,
          backgroundColor: colors[tint.role],
          opacity: tint.opacity,
          transform: [{ translateX: isOn ? thumb : 0 }],
          transitionProperty: 'transform',
          transitionDuration: animations.tappableDuration,
          transitionTimingFunction: 'ease-in-out',
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ track: { flexDirection: 'row', alignItems: 'center', outlineOffset: 2 } });
