import { useEffect, useEffectEvent } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTheme } from '../../foundations/theme/useTheme';

/** Fades a modal in and out. Modals below others appear and disappear immediately. */
export function useAnimateModal(
  isShown: boolean,
  { showOverlay, subModal }: Record<'showOverlay' | 'subModal', boolean>,
) {
  const { durationStandard01 } = useTheme().animations;
  const duration = subModal || showOverlay ? durationStandard01 : 0;
  const opacity = useSharedValue(0);
  // Reads the duration when a fade starts, so that later changes don't restart it.
  const fade = useEffectEvent(() => {
    const easing = isShown ? Easing.inOut(Easing.ease) : Easing.out(Easing.ease);
    opacity.set(withTiming(isShown ? 1 : 0, { duration, easing }));
  });
  useEffect(() => fade(), [isShown]);
  return { duration, modalStyles: useAnimatedStyle(() => ({ opacity: opacity.get() })) };
}
