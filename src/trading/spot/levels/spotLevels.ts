import { type LevelEngine } from '../../risk-management/levels/LevelEngine';
import { marginLevels } from '../../risk-management/levels/marginLevels';

/** The levels of coins: a price, or what it would bring. The other one follows each key. */
export const spotLevels: LevelEngine = { ...marginLevels, fields: ['PRICE', 'PROFIT'], pauseMs: 0 };
