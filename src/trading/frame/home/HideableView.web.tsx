import { type CSSProperties, type ReactNode } from 'react';

/**
 * Fills its parent. Uses only styles that aren't inherited, so that browsers don't have to recalculate the styles of
 * all rows when the view is hidden.
 */
export const HideableView = ({ isHidden, children }: { isHidden: boolean; children: ReactNode }) => (
  <div aria-hidden={isHidden} style={isHidden ? hiddenStyle : visibleStyle}>
    {children}
  </div>
);

const visibleStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  contain: 'strict',
  zIndex: 0,
};
const hiddenStyle: CSSProperties = { ...visibleStyle, contentVisibility: 'hidden', opacity: 0, zIndex: -1 };
