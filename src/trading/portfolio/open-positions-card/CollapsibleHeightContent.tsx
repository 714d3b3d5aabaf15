/*
 * Wraps content in a fading collapsible whose open height is capped by the caller.
 */
import { type ReactNode } from 'react';
import { Collapsible } from '~/design-system';

/**
 * Also the delay before an expanded card scrolls into place, so both change together.
 */
export const ANIMATION_DURATION_MS = 250;

type Props = { isExpanded: boolean; expandedMaxHeight: number; children: ReactNode };

/** Collapsible content that expands to its natural height. */
export const CollapsibleHeightContent = ({ isExpanded, expandedMaxHeight, children }: Props) => (
  <Collapsible isOpen={isExpanded} maxHeight={expandedMaxHeight} duration={ANIMATION_DURATION_MS} withFade>
    {children}
  </Collapsible>
);
