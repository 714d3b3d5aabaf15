import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';
import { HideableView } from './HideableView';

/** So long the tab that has just opened has the device to itself. */
const PRERENDER_DELAY_MS = 100;

type Props = {
  isChosen: boolean;
  /** Once a visit has ended, the next one is drawn out of sight, so that the way back takes no time. */
  isDrawnAhead: boolean;
  children: ReactNode;
};

/** A tab ends when another one is chosen, and each visit starts afresh. A ticket or sheet above leaves it as it is. */
export function TabScene({ isChosen, isDrawnAhead, children }: Props) {
  const [visit, setVisit] = useState(0);
  if (isChosen && visit === 0) setVisit(1);
  const isWaiting = !isChosen && isDrawnAhead && visit > 0;
  useEffect(() => {
    if (!isWaiting) return undefined;
    return runAfter(PRERENDER_DELAY_MS, () => startTransition(() => setVisit((last) => last + 1)));
  }, [isWaiting]);

  if (!isChosen && !isWaiting) return null;
  return (
    <HideableView isHidden={isWaiting}>
      <Fragment key={visit}>{children}</Fragment>
    </HideableView>
  );
}
