import { useEffect, useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import { DOUBLE_TAP_MS } from './doubleTap';
import { DoubleTapCover } from './DoubleTapCover';
import { shieldAgainstDoubleTap } from './useShield';

/** What opens moves for no longer than this. */
const OPENING_ANIMATION_MS = 300;

/**
 * Lies over what a press opens: the second tap of a double tap presses nothing there, nor on what is left when it closes.
 * All of it is covered only while it moves, then the place of the last press alone, so that a quick hand can go on
 * elsewhere. `isWindow` is for what has a window of its own on phones: a press has no place in any other window.
 */
export function DoubleTapShield({ isWindow = false }: { isWindow?: boolean }) {
  // By then a ground that has come with it is there, too.
  useEffect(() => shieldAgainstDoubleTap(), []);
  useLayoutEffect(() => () => shieldAgainstDoubleTap(isWindow), [isWindow]);
  return <DoubleTapCover ms={isWindow && Platform.OS !== 'web' ? DOUBLE_TAP_MS : OPENING_ANIMATION_MS} />;
}
