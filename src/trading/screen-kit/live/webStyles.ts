import { Platform, StyleSheet, type ViewStyle } from 'react-native';

// Styles for what lies around figures that tick. With each tick a browser goes through all of it again, and what a
// view is there by default (a layer, a flexible box) makes that dear. They change no look, and nothing on phones.
// `npm run bench:list` tells what they are worth.

const createWebStyle = <Keys extends string>(style: Record<Keys, string>) =>
  Platform.OS === 'web'
    ? StyleSheet.create({ style: style as Pick<ViewStyle, Keys & keyof ViewStyle> }).style
    : undefined;

/** No layer of its own. */
export const staticPosition = createWebStyle({ position: 'static', zIndex: 'auto' });

/** The same for a box that holds something placed by coordinates. */
export const autoZIndex = createWebStyle({ zIndex: 'auto' });

/** For a box whose children only stand one under the other. */
export const displayBlock = createWebStyle({ display: 'block' });

/** For a box of a fixed height: what changes in it is laid out once, and nothing around it. */
export const containLayout = createWebStyle({ contain: 'size layout' });

/** Cuts off what doesn't fit; with "hidden" a browser would keep the box ready for scrolling. */
export const clipOverflow = createWebStyle({ overflow: 'clip' }) ?? ({ overflow: 'hidden' } as const);

/** For a list: it scrolls as well without the transform that it is given by default. */
export const noTransform = createWebStyle({ transform: 'none' });

/** Digits need no kerning and no ligatures, which a browser would look for in each new text. */
export const noKerning = createWebStyle({ fontKerning: 'none', fontVariantLigatures: 'none' });

/** Digits have one direction. Otherwise a browser looks for it in each new text. */
export const leftToRightProps = Platform.select({ web: { dir: 'ltr' } });
