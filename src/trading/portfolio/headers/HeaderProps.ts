import { type StatType } from '../../components/account-figures/StatType';

/** A header above the tabs of the home. */
export type HeaderProps = { onInfoPress: () => void; onStatLongPress: (statType: StatType) => void };
