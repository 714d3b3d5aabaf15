import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { marginLevelEngine } from '../../risk-management/levels/marginLevelEngine';

/**
 * The user can enter a level of a holding as a price or as a profit. The other value is updated with each keystroke.
 */
export const spotLevelEngine: LevelEngine = { ...marginLevelEngine, fields: ['PRICE', 'PROFIT'], debounceMs: 0 };
