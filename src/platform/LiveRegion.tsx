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
  const news = isFormError ? message.replace(/[^\p{L}]+/gu, ' ') : message;
  const isThere = useIsReadyToAnnounce();
  const [heard, setHeard] = useState('');
  const [told, setTold] = useState({ news, says: message, isKnown: isInitiallySilent });
  if (told.news !== news) setTold({ news, says: message, isKnown: false });
  // Figures may change before anything could be heard.
  else if (told.says !== message && !told.isKnown) setTold({ news, says: message, isKnown: heard === news });

  const tell = useEffectEvent(() => {
    if (told.isKnown) return;
    if (isFormError && announcedErrors.includes(news)) setTold({ ...told, isKnown: true });
    // iPhones know no live regions.
    else announce(message, { isUrgent });
  });
  useLayoutEffect(() => {
    if (!news) return undefined;
    // oxlint-disable-next-line react/set-state-in-effect -- what others tell isn't known before all are drawn
    tell();
    if (!isFormError) return undefined;
    announcedErrors.push(news);
    return () => void announcedErrors.splice(announcedErrors.indexOf(news), 1);
  }, [news, isFormError]);

  useLayoutEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- only now has it stood in a region
    if (isFormError && isThere) setHeard(news);
  }, [isFormError, isThere, news]);

  return (
    <View
      {...view}
      role={isUrgent ? 'alert' : 'status'}
      aria-live={told.isKnown || !isThere ? 'off' : getAriaLive(isUrgent)}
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
  const [isThere, setIsThere] = useState(Platform.OS !== 'android');
  useEffect(() => (isThere ? undefined : runAfter(0, () => setIsThere(true))), [isThere]);
  return isThere;
}
