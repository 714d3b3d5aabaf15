import { Platform, StyleSheet, type ViewStyle } from 'react-native';

// Styles for the elements around live values. On every tick, browsers process all of these elements again. The default
// styles of a view (its own layer and a flexbox layout) make this expensive. These styles don't change the appearance
// and have no effect on phones. `npm run bench:list` measures what they save.

const createWebStyle = <Keys extends string>(style: Record<Keys, string>) =>
  Platform.OS === 'web'
    ? StyleSheet.create({ style: style as Pick<ViewStyle, Keys & keyof ViewStyle> }).style
    : undefined;

/** Keeps the browser from creating a separate layer for the element. */
export const staticPosition = createWebStyle({ position: 'static', zIndex: 'auto' });

/** Like `staticPosition`, but for elements with absolutely positioned children. */
export const autoZIndex = createWebStyle({ zIndex: 'auto' });

/** For elements whose children are simply placed below each other. */
export const displayBlock = createWebStyle({ display: 'block' });

/** For elements with a fixed height. Changes inside them don't affect the layout around them. */
export const containLayout = createWebStyle({ contain: 'size layout' });

/** Cuts off content that doesn't fit. With "hidden", browsers would also prepare the element for scrolling. */
export const clipOverflow = createWebStyle({ overflow: 'clip' }) ?? ({ overflow: 'hidden' } as const);

/** For lists, which scroll just as well without their default transform. */
export const noTransform = createWebStyle({ transform: 'none' });

/** Digits need neither kerning nor ligatures, which browsers would otherwise look for in each new text. */
export const noKerning = createWebStyle({ fontKerning: 'none', fontVariantLigatures: 'none' });

/** Digits are always written from left to right. Without this, browsers determine the direction of each new text. */
export const leftToRightProps = Platform.select({ web: { dir: 'ltr' } });
