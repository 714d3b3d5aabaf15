import { useEffect, useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import { DOUBLE_TAP_MS } from './doubleTap';
import { DoubleTapCover } from './DoubleTapCover';
import { shieldAgainstDoubleTap } from './useShield';

/** Maximum duration of opening animations, in milliseconds. */
const OPENING_ANIMATION_MS = 300;

/**
 * Covers content that opens on a press, so that the second tap of a double tap doesn't press anything there. Also
 * protects the content that becomes visible after closing. The whole content is covered only while it opens. After
 * that, only the position of the last press is covered, so that fast users can continue elsewhere. Set `isWindow` for
 * content that has its own window on phones, because the position of a press isn't valid in another window.
 */
export function DoubleTapShield({ isWindow = false }: { isWindow?: boolean }) {
  // Runs in an effect, because a `DoubleTapShieldContainer` mounted at the same time has to register first.
  useEffect(() => shieldAgainstDoubleTap(), []);
  useLayoutEffect(() => () => shieldAgainstDoubleTap(isWindow), [isWindow]);
  return <DoubleTapCover ms={isWindow && Platform.OS !== 'web' ? DOUBLE_TAP_MS : OPENING_ANIMATION_MS} />;
}
