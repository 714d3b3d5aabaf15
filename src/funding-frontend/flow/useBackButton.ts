import { useEffect, useEffectEvent, useRef } from 'react';
import { BackHandler } from 'react-native';
import { handleBackButton } from '~/platform/backButton';

/** Lets the back button of a phone, or of the browser, do what the bar's does. `steps` lead back inside the flow. */
export function useBackButton(goBack: () => void, steps: number) {
  const back = useEffectEvent(goBack);
  const follower = useRef<ReturnType<typeof handleBackButton>>(undefined);
  useEffect(() => {
    const button = handleBackButton(() => back());
    follower.current = button;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      back();
      return true;
    });
    return () => {
      button.stop();
      subscription.remove();
    };
  }, []);
  useEffect(() => follower.current?.setSteps(steps), [steps]);
}
