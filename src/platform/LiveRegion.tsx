import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Platform, View, type ViewProps } from 'react-native';
import { announce } from './announce';
import { after } from './clock';

type Props = Omit<ViewProps, 'role' | 'aria-live' | 'collapsable'> & {
  /** What stands in it, in words. */
  says: string | undefined;
  /** Interrupts what is being read. */
  isUrgent?: boolean;
  /** What it says first is no news: it belongs to its screen, or was heard elsewhere. */
  startsQuiet?: boolean;
  /**
   * Tells what is wrong with a form. Figures in the sentence may follow the prices, and another region may tell the
   * same: it is heard once, until other words take its place.
   */
  isFault?: boolean;
};

/** Screen readers read out what appears or changes in it: in browsers, on Android and on iPhones. */
export function LiveRegion({ says = '', isUrgent = false, startsQuiet = false, isFault = false, ...view }: Props) {
  const news = isFault ? says.replace(/[^\p{L}]+/gu, ' ') : says;
  const isThere = useIsThere();
  const [heard, setHeard] = useState('');
  const [told, setTold] = useState({ news, says, isKnown: startsQuiet });
  if (told.news !== news) setTold({ news, says, isKnown: false });
  // Figures may change before anything could be heard.
  else if (told.says !== says && !told.isKnown) setTold({ news, says, isKnown: heard === news });

  const tell = useEffectEvent(() => {
    if (told.isKnown) return;
    if (isFault && toldFaults.includes(news)) setTold({ ...told, isKnown: true });
    // iPhones know no live regions.
    else announce(says, { isUrgent });
  });
  useLayoutEffect(() => {
    if (!news) return undefined;
    // oxlint-disable-next-line react/set-state-in-effect -- what others tell isn't known before all are drawn
    tell();
    if (!isFault) return undefined;
    toldFaults.push(news);
    return () => void toldFaults.splice(toldFaults.indexOf(news), 1);
  }, [news, isFault]);

  useLayoutEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- only now has it stood in a region
    if (isFault && isThere) setHeard(news);
  }, [isFault, isThere, news]);

  return (
    <View
      {...view}
      role={isUrgent ? 'alert' : 'status'}
      aria-live={told.isKnown || !isThere ? 'off' : liveness(isUrgent)}
      // Android drops a view that draws nothing, and the live region with it.
      collapsable={false}
    />
  );
}

/** What the regions on the screen tell, each its own. */
const toldFaults: string[] = [];

/** In browsers the role is enough, and some screen readers would read twice what is told by both. */
const liveness = (isUrgent: boolean) => (Platform.OS === 'web' ? undefined : isUrgent ? 'assertive' : 'polite');

/** Android reads what changes in a live region, not what comes with it: so it becomes one once its content is there. */
function useIsThere() {
  const [isThere, setIsThere] = useState(Platform.OS !== 'android');
  useEffect(() => (isThere ? undefined : after(0, () => setIsThere(true))), [isThere]);
  return isThere;
}
