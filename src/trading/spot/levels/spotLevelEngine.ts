import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { marginLevelEngine } from '../../risk-management/levels/marginLevelEngine';

/** The levels of coins: a price, or what it would bring. The other one follows each key. */
export const spotLevelEngine: LevelEngine = { ...marginLevelEngine, fields: ['PRICE', 'PROFIT'], debounceMs: 0 };
