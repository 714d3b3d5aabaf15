import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';
import { HideableView } from './HideableView';

/** So long the tab that has just opened has the device to itself. */
const PRERENDER_DELAY_MS = 100;

type Props = {
  isSelected: boolean;
  /** Once a visit has ended, the next one is drawn out of sight, so that the way back takes no time. */
  shouldPrerender: boolean;
  children: ReactNode;
};

/** A tab ends when another one is chosen, and each visit starts afresh. A ticket or sheet above leaves it as it is. */
export function TabScene({ isSelected, shouldPrerender, children }: Props) {
  const [visit, setVisit] = useState(0);
  if (isSelected && visit === 0) setVisit(1);
  const isPrerendered = !isSelected && shouldPrerender && visit > 0;
  useEffect(() => {
    if (!isPrerendered) return undefined;
    return runAfter(PRERENDER_DELAY_MS, () => startTransition(() => setVisit((previous) => previous + 1)));
  }, [isPrerendered]);

  if (!isSelected && !isPrerendered) return null;
  return (
    <HideableView isHidden={isPrerendered}>
      <Fragment key={visit}>{children}</Fragment>
    </HideableView>
  );
}
