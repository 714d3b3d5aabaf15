import { useDeferredValue } from 'react';
import { Platform } from 'react-native';

/** Distance beyond the screen within which rows are rendered, in pixels. Same as FlashList's default. */
const DRAW_DISTANCE = Platform.OS === 'web' ? 500 : 250;
const overrideProps = { initialDrawBatchSize: 16 };

/**
 * Returns props that make a FlashList appear sooner. By default, it renders the first screen two rows at a time, with a
 * layout pass after each step, and adds off-screen rows before the first paint.
 */
export const useFastInitialRenderProps = () => ({ overrideProps, drawDistance: useDeferredValue(DRAW_DISTANCE, 0) });
