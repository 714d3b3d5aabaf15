import { useDeferredValue } from 'react';
import { Platform } from 'react-native';

/** How far beyond the screen rows are drawn, in pixels; as FlashList has it. */
const DRAW_DISTANCE = Platform.OS === 'web' ? 500 : 250;
const overrideProps = { initialDrawBatchSize: 16 };

/**
 * Properties with which a FlashList shows sooner. By itself it draws its first screen two rows at a time, lays the
 * page out after each two, and adds the rows beyond the screen before anything is painted.
 */
export const useFastInitialRenderProps = () => ({ overrideProps, drawDistance: useDeferredValue(DRAW_DISTANCE, 0) });
