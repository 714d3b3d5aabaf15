import { useEffect, useEffectEvent, useRef } from 'react';
import { BackHandler } from 'react-native';
import { registerBackHandler } from '~/platform/backButton';

/**
 * Makes the phone's or browser's back button behave like the one in the navigation bar. `steps` is the number of steps
 * that the user can go back within the flow.
 */
export function useBackButton(goBack: () => void, steps: number) {
  const back = useEffectEvent(goBack);
  const handlerRef = useRef<ReturnType<typeof registerBackHandler>>(undefined);
  useEffect(() => {
    const handler = registerBackHandler(() => back());
    handlerRef.current = handler;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      back();
      return true;
    });
    return () => {
      handler.stop();
      subscription.remove();
    };
  }, []);
  useEffect(() => handlerRef.current?.setSteps(steps), [steps]);
}
