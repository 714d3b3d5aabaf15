import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react';
import { after } from '~/platform/clock';
import { Scene } from './Scene';

/** So long the tab that has just opened has the device to itself. */
const REST_MS = 100;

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
    return after(REST_MS, () => startTransition(() => setVisit((last) => last + 1)));
  }, [isWaiting]);

  if (!isChosen && !isWaiting) return null;
  return (
    <Scene isHidden={isWaiting}>
      <Fragment key={visit}>{children}</Fragment>
    </Scene>
  );
}
