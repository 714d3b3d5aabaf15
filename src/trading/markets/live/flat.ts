import { Platform, type ViewStyle } from 'react-native';

/**
 * For what lies around figures that tick. In a browser each view is by default a layer of its own, and all layers
 * are gone through whenever one of them is painted.
 */
export const flat: Pick<ViewStyle, 'position' | 'zIndex'> | undefined = Platform.select({
  web: { position: 'static', zIndex: 'auto' as unknown as number },
});

/** The same for a box that holds something placed by coordinates. */
export const anchor: Pick<ViewStyle, 'zIndex'> | undefined = Platform.select({
  web: { zIndex: 'auto' as unknown as number },
});

/** Digits have one direction. Otherwise a browser looks for it in each new text. */
export const leftToRight = Platform.select({ web: { dir: 'ltr' } });
