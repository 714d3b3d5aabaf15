import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { type ColorRole } from '../../foundations/theme/palettes';
import { getShadowCss } from '../../foundations/theme/shadows';
import { useTheme } from '../../foundations/theme/useTheme';
import { keyPress } from '../keyPress';
import { touchArea } from '../touchArea';
import { SwitchSize } from './SwitchSize';

export interface SwitchProps {
  /** What is switched. */
  'aria-label': string;
  value?: boolean;
  onChange?: (value: boolean) => void;
  disabled?: boolean;
  size?: SwitchSize;
  testID?: string;
}

/** Turns something on or off at once: its owner keeps the value. */
export function Switch({
  'aria-label': label,
  value = false,
  onChange,
  disabled = false,
  size = SwitchSize.Medium,
  testID,
}: SwitchProps) {
  const { colors, traits, animations } = useTheme();
  const measures = traits.switchSizes[size];
  const enabled: { track: Tint; thumb: Tint } = {
    track: { role: value ? 'interactivePrimary' : 'interactiveSecondary' },
    thumb: { role: 'interactiveLight' },
  };
  const { track, thumb } = disabled ? traits.switchDisabled[value ? 'on' : 'off'] : enabled;
  const fill = ({ role, opacity = '1' }: Tint) => ({ backgroundColor: colors[role], opacity: Number(opacity) });
  const toggle = () => onChange?.(!value);

  return (
    <Pressable
      {...(!disabled && keyPress(' ', toggle))}
      role="switch"
      aria-label={label}
      aria-checked={value}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={touchArea(measures.height)}
      onPress={toggle}
      testID={testID}
      style={[
        styles.track,
        { width: measures.width, height: measures.height, padding: measures.padding, borderRadius: measures.radius },
        fill(track),
      ]}
    >
      <Animated.View
        testID={testID && `${testID}_${value ? 'active' : 'inactive'}`}
        style={[
          { width: measures.thumb, height: measures.thumb, borderRadius: measures.thumb / 2 },
          fill(thumb),
          !disabled && traits.switchThumbShadow && getShadowCss(traits.switchThumbShadow),
          {
            transform: [{ translateX: value ? measures.thumb : 0 }],
            transitionProperty: 'transform',
            transitionDuration: animations.tappableDuration,
            transitionTimingFunction: 'ease-in-out',
          },
        ]}
      />
    </Pressable>
  );
}

interface Tint {
  role: ColorRole;
  opacity?: string;
}

const styles = StyleSheet.create({ track: { flexDirection: 'row', alignItems: 'center' } });
