import { type StatType } from '../../components/account-stats/StatType';

/** Props shared by the home screen headers. */
export type HomeHeaderProps = { onInfoPress: () => void; onStatLongPress: (statType: StatType) => void };
