import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { announce } from './announce';
import { runAfter } from './clock';

type Props = Omit<ViewProps, 'role' | 'aria-live' | 'collapsable'> & {
  /** What stands in it, in words. */
  message: string | undefined;
  /** Interrupts what is being read. */
  isUrgent?: boolean;
  /** What it says first is no news: it belongs to its screen, or was heard elsewhere. */
  isInitiallySilent?: boolean;
  /**
   * Tells what is wrong with a form. Figures in the sentence may follow the prices, and another region may tell the
   * same: it is heard once, until other words take its place.
   */
  isFormError?: boolean;
};

/** Screen readers read out what appears or changes in it: in browsers, on Android and on iPhones. */
export function LiveRegion({
  message = '',
  isUrgent = false,
  isInitiallySilent = false,
  isFormError = false,
  ...view
}: Props) {
  const words = isFormError ? message.replace(/[^\p{L}]+/gu, ' ') : message;
  const isReady = useIsReadyToAnnounce();
  const [exposedWords, setExposedWords] = useState('');
  const [current, setCurrent] = useState({ words, message, isSilent: isInitiallySilent });
  if (current.words !== words) setCurrent({ words, message, isSilent: false });
  // Figures may change before anything could be heard.
  else if (current.message !== message && !current.isSilent)
    setCurrent({ words, message, isSilent: exposedWords === words });

  const announceMessage = useEffectEvent(() => {
    if (current.isSilent) return;
    if (isFormError && announcedErrors.includes(words)) setCurrent({ ...current, isSilent: true });
    // iPhones know no live regions.
    else announce(message, { isUrgent });
  });
  useLayoutEffect(() => {
    if (!words) return undefined;
    // oxlint-disable-next-line react/set-state-in-effect -- what others tell isn't known before all are drawn
    announceMessage();
    if (!isFormError) return undefined;
    announcedErrors.push(words);
    return () => void announcedErrors.splice(announcedErrors.indexOf(words), 1);
  }, [words, isFormError]);

  useLayoutEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- only now has it stood in a region
    if (isFormError && isReady) setExposedWords(words);
  }, [isFormError, isReady, words]);

  return (
    <View
      {...view}
      role={isUrgent ? 'alert' : 'status'}
      aria-live={current.isSilent || !isReady ? 'off' : getAriaLive(isUrgent)}
      // Android drops a view that draws nothing, and the live region with it.
      collapsable={false}
    />
  );
}

/** What the regions on the screen tell, each its own. */
const announcedErrors: string[] = [];

/** In browsers the role is enough, and some screen readers would read twice what is told by both. */
const getAriaLive = (isUrgent: boolean) => (Platform.OS === 'web' ? undefined : isUrgent ? 'assertive' : 'polite');

/** Android reads what changes in a live region, not what comes with it: so it becomes one once its content is there. */
function useIsReadyToAnnounce() {
  const [isReady, setIsReady] = useState(Platform.OS !== 'android');
  useEffect(() => (isReady ? undefined : runAfter(0, () => setIsReady(true))), [isReady]);
  return isReady;
}
