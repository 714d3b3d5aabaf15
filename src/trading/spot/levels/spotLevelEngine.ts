import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { marginLevelEngine } from '../../risk-management/levels/marginLevelEngine';

/**
 * Lets the user enter a holding's take profit or stop loss as a price or as a profit. The other value updates with each
 * keystroke.
 */
export const spotLevelEngine: LevelEngine = { ...marginLevelEngine, fields: ['PRICE', 'PROFIT'], debounceMs: 0 };
