import { Fragment, type ReactNode, startTransition, useEffect, useState } from 'react';
import { runAfter } from '~/platform/clock';
import { HideableView } from './HideableView';

/** Delay before the previous tab is re-rendered in the background, so that the new tab can render first. */
const PRERENDER_DELAY_MS = 100;

type Props = {
  isSelected: boolean;
  /** Whether to re-render the tab in the background after the user leaves it, so that it reopens immediately. */
  shouldPrerender: boolean;
  children: ReactNode;
};

/** Tab content. Its state is reset when the user switches tabs, but not when a ticket or sheet opens. */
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
