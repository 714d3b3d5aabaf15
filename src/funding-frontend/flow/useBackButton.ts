import { useEffect, useEffectEvent, useRef } from 'react';
import { BackHandler } from 'react-native';
import { handleBackButton } from '~/platform/backButton';

/** Lets the back button of a phone, or of the browser, do what the bar's does. `steps` lead back inside the flow. */
export function useBackButton(goBack: () => void, steps: number) {
  const back = useEffectEvent(goBack);
  const handlerRef = useRef<ReturnType<typeof handleBackButton>>(undefined);
  useEffect(() => {
    const handler = handleBackButton(() => back());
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
