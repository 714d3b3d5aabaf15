/*
 * Shows an icon that turns when a button is pressed, and linear gradients that move by themselves.
 * The icon's animation is derived from one boolean, and the gradients from palettes built out of
 * theme colours.
 */
import { useState } from 'react';
import { AnimatedIcon } from '../../controls/animated-icon/AnimatedIcon';
import { Button } from '../../controls/button/Button';
import { ButtonSize, ButtonType } from '../../controls/button/enumerations';
import { AnimatedLinearGradient } from '../../foundations/gradient/AnimatedLinearGradient';
import { GradientRestart, GradientSpeed } from '../../foundations/gradient/enumerations';
import { IconName } from '../../foundations/icons/IconName';
import { Color } from '../../foundations/theme/Color';
import { useTheme } from '../../foundations/theme/useTheme';
import { type ComponentSamples } from '../ComponentSamples';

/**
 * Position 0 maps to 0deg and 1 to 180deg. After a press that opens it, initialValue is 0 and
 * toValue is 1, so the arrow turns half a circle in 100 ms; the next press swaps the two ends and
 * turns it back.
 */
function RotatingArrow() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button
        fit
        type={ButtonType.Bordered}
        size={ButtonSize.Small}
        title="Rotate"
        onPress={() => setIsOpen((before) => !before)}
      />
      <AnimatedIcon
        icon={IconName.ChevronDown}
        size={24}
        animation={{
          type: 'timing',
          transform: 'rotate',
          outputRange: ['0deg', '180deg'],
          initialValue: isOpen ? 0 : 1,
          descriptor: { toValue: isOpen ? 1 : 0, duration: 100 },
        }}
      />
    </>
  );
}

export const animatedIconSamples: ComponentSamples = {
  name: 'Animated icon',
  samples: { 'Rotating arrow': RotatingArrow },
};

function LoadingLine() {
  const { colors } = useTheme();
  // Seven entries, six of background and one green at the end, so the green takes up a small part
  // of the line.
  const palette = [...Array<string>(6).fill(colors.backgroundSecondary), Color.green400];
  return <AnimatedLinearGradient colorPalette={palette} height={4} speed={GradientSpeed.Slow} />;
}

function Placeholder() {
  const { colors } = useTheme();
  // Begins and ends with the same colour, so there is no jump in colour where one pass ends and
  // the next starts.
  const palette = [colors.backgroundSecondary, colors.backgroundDisabled, colors.backgroundSecondary];
  return <AnimatedLinearGradient colorPalette={palette} borderRadius={4} restart={GradientRestart.Delayed} />;
}

export const gradientSamples: ComponentSamples = {
  name: 'Animated gradient',
  samples: { 'Loading line': LoadingLine, Placeholder },
};
