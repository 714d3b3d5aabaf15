import { type StatType } from '../../components/account-stats/StatType';

/** A header above the tabs of the home. */
export type HomeHeaderProps = { onInfoPress: () => void; onStatLongPress: (statType: StatType) => void };
