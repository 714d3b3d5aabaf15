/*
 * Turns the experiments configuration into yes or no answers for one user. Each answer starts by
 * finding the entry for the user's division, and a missing experiment, division or entry counts as
 * off. The crypto flags and the statements redirect then depend on `isEnabled` alone, while the
 * Lurvo flag also compares the registration time and the rollout position. The built-in
 * configuration has the same shape, so it takes the same path.
 */
import { isRolledOut, type RolloutEntry } from '~/page-kit';
import { HubDivision } from '../HubDivision';
import { type ExperimentFlags, type HubUser } from './HubUser';

export type HubExperimentEntry = RolloutEntry & {
  /** ISO date and time. In the device's time zone if the string has no offset. */
  rolloutDate?: string;
};
type Experiment = { divisions?: { [division: string]: HubExperimentEntry | undefined } };

export type HubExperimentsConfig = {
  experiments?: {
    funding?: { cryptoDeposit?: Experiment; cryptoWithdraw?: Experiment };
    demo?: Experiment;
    stopOfferingLurvo?: Experiment;
    hub?: { statements?: Experiment };
  };
};

const createExperiment = (divisions: readonly number[], entry: HubExperimentEntry): Experiment => ({
  divisions: Object.fromEntries(divisions.map((division) => [division, entry])),
});

const off = createExperiment([HubDivision.KC, HubDivision.KEL], { isEnabled: false, percentage: 100 });
/**
 * Object.values of a numeric enum also returns the member names, so the filter keeps just the ids.
 */
const allDivisionIds = Object.values(HubDivision).filter((value) => typeof value === 'number');

/** Fallback if the experiments file can't be loaded. */
export const defaultExperiments: HubExperimentsConfig = {
  experiments: {
    funding: { cryptoDeposit: off, cryptoWithdraw: off },
    demo: off,
    stopOfferingLurvo: createExperiment(allDivisionIds, {
      isEnabled: true,
      percentage: 100,
      rolloutDate: '2023-01-20T00:00:00',
    }),
    hub: { statements: createExperiment([HubDivision.KCAN], { isEnabled: true, percentage: 100 }) },
  },
};

/**
 * Object keys are strings, so the numeric id is converted: division 4 is looked up as "4".
 */
const findExperimentEntry = (experiment: Experiment | undefined, { division }: HubUser) =>
  experiment?.divisions?.[String(division.division_id)];

/**
 * Returns whether to hide the Lurvo offer. It is hidden from users who are in the rollout and registered after it
 * started.
 */
export function shouldStopOfferingLurvo(entry: HubExperimentEntry, { user, segmentation_percentage }: HubUser) {
  // Date.parse returns milliseconds and `entrydate` is in seconds. At UTC, 2023-01-20T00:00:00
  // becomes 1674172800. A missing or unreadable date gives NaN, which is falsy, so the offer stays
  // visible.
  const rolloutStart = Date.parse(entry.rolloutDate ?? '') / 1000;
  return (
    !!rolloutStart && !!user.entrydate && user.entrydate > rolloutStart && isRolledOut(entry, segmentation_percentage)
  );
}

export const shouldRedirectToNewStatements = ({ experiments }: HubExperimentsConfig, user: HubUser) =>
  findExperimentEntry(experiments?.hub?.statements, user)?.isEnabled === true;

export function mapToExperimentsConfig({ experiments }: HubExperimentsConfig, user: HubUser): ExperimentFlags {
  const lurvo = findExperimentEntry(experiments?.stopOfferingLurvo, user);
  return {
    cryptoDepositEnabled: !!findExperimentEntry(experiments?.funding?.cryptoDeposit, user)?.isEnabled,
    cryptoWithdrawEnabled: !!findExperimentEntry(experiments?.funding?.cryptoWithdraw, user)?.isEnabled,
    stopOfferingLurvo: !!lurvo && shouldStopOfferingLurvo(lurvo, user),
  };
}
