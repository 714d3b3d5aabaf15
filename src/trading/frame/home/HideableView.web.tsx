import { type CSSProperties, type ReactNode } from 'react';

/**
 * Fills its parent. Only uses styles that the content doesn't inherit, because browsers would otherwise recalculate the
 * styles of all rows when the view is hidden.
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
