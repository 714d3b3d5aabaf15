import { type StatType } from '../../components/account-stats/StatType';

/** Props that the headers of the home screen share. */
export type HomeHeaderProps = { onInfoPress: () => void; onStatLongPress: (statType: StatType) => void };
