import { Platform, StyleSheet, type ViewStyle } from 'react-native';

// Styles for the elements around live values. Browsers process these elements on every tick, and the default styles of
// a `View` (a separate layer and flexbox) make this slow. Except for `clipOverflow`, these styles don't change the
// appearance and have no effect on phones. Measure changes with `npm run bench:list`.

const createWebStyle = <Keys extends string>(style: Record<Keys, string>) =>
  Platform.OS === 'web'
    ? StyleSheet.create({ style: style as Pick<ViewStyle, Keys & keyof ViewStyle> }).style
    : undefined;

/** Prevents the browser from creating a separate layer for the element. */
export const staticPosition = createWebStyle({ position: 'static', zIndex: 'auto' });

/** Like `staticPosition`, but for elements with absolutely positioned children. */
export const autoZIndex = createWebStyle({ zIndex: 'auto' });

/** For elements that don't need flexbox, because their children are stacked vertically. */
export const displayBlock = createWebStyle({ display: 'block' });

/** For elements with a fixed height. Prevents changes inside them from affecting the surrounding layout. */
export const containLayout = createWebStyle({ contain: 'size layout' });

/** Clips overflowing content. Unlike "hidden", "clip" doesn't create a scroll container. */
export const clipOverflow = createWebStyle({ overflow: 'clip' }) ?? ({ overflow: 'hidden' } as const);

/** Removes the default transform from lists, because they don't need it for scrolling. */
export const noTransform = createWebStyle({ transform: 'none' });

/** Disables kerning and ligatures, which digits don't need. */
export const noKerning = createWebStyle({ fontKerning: 'none', fontVariantLigatures: 'none' });

/** Sets the text direction explicitly, because browsers would otherwise determine it for each new value. */
export const leftToRightProps = Platform.select({ web: { dir: 'ltr' } });
