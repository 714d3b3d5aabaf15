import { act, render, screen } from '@testing-library/react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { AnimatedIcon, IconName, type AnimatedIconProps } from '../..';

jest.useFakeTimers();

const createArrowIcon = (animation: AnimatedIconProps['animation']) => (
  <AnimatedIcon
    icon={IconName.ChevronDown}
    animation={{ transform: 'rotate', outputRange: ['0deg', '180deg'], ...animation }}
  />
);
const expectRotation = (rotate: string) => {
  act(() => jest.advanceTimersByTime(200));
  expect(getAnimatedStyle(screen.root)).toMatchObject({ transform: [{ rotate }] });
};

test('an animated icon rotates to each new target angle', () => {
  render(createArrowIcon({ initialValue: 0 }));
  expectRotation('180deg');
  screen.rerender(createArrowIcon({ type: 'timing', initialValue: 1, descriptor: { toValue: 0, duration: 100 } }));
  expectRotation('0deg');
  screen.rerender(createArrowIcon({ type: 'timing', initialValue: 0, descriptor: { toValue: 0.5, duration: 100 } }));
  expectRotation('90deg');
});
