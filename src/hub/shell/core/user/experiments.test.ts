/*
 * Checks who stops seeing the Lurvo offer and which flags a division ends up with. The table
 * starts from one entry and one user that qualify, and each row changes a single condition or
 * input, so a failing row points to the rule that broke. The second test runs the whole mapping
 * with the built-in and with an empty configuration.
 */
import {
  defaultExperiments,
  type HubExperimentEntry,
  mapToExperimentsConfig,
  shouldStopOfferingLurvo,
} from './experiments';

/**
 * Parsed from the same string as the entry's date, so both use the device's time zone and the
 * tests pass in each zone.
 */
const rolloutStart = Date.parse('2023-01-20T00:00:00') / 1000;
const user = {
  user: { user_id: 1, entrydate: rolloutStart + 1 },
  division: { division_id: 4 },
  segmentation_percentage: 0.5,
};
const entry = { isEnabled: true, percentage: 50, rolloutDate: '2023-01-20T00:00:00' };

// In floating point, 0.07 * 100 gives 7.000000000000001, which is above 7.
test.each<[string, boolean, Partial<HubExperimentEntry>, number, number | string]>([
  ['a user who registered one second after the rollout started', true, {}, rolloutStart + 1, 0.5],
  ['a user who registered exactly when the rollout started', false, {}, rolloutStart, 0.5],
  ['a user whose rollout position is a string', true, {}, rolloutStart + 1, '0.5'],
  ['a user above the percentage', false, {}, rolloutStart + 1, 0.51],
  ['a user at 0.07, which a rounding error puts above 7 percent', false, { percentage: 7 }, rolloutStart + 1, 0.07],
  ['a disabled experiment', false, { isEnabled: false }, rolloutStart + 1, 0.5],
  ['an experiment without a date', false, { rolloutDate: undefined }, rolloutStart + 1, 0.5],
])(
  'hides the desktop app offer from users in the rollout who registered after it started (%s: %s)',
  (_name, isHidden, change, entrydate, segment) => {
    const customer = { ...user, user: { user_id: 1, entrydate }, segmentation_percentage: segment };
    expect(shouldStopOfferingLurvo({ ...entry, ...change }, customer)).toBe(isHidden);
  },
);

// Division 4 has a built-in Lurvo entry and 14 has none, so the same user gets different results.
test('disables all experimental features in divisions without an experiment', () => {
  const allDisabled = { cryptoDepositEnabled: false, cryptoWithdrawEnabled: false, stopOfferingLurvo: false };
  expect(mapToExperimentsConfig(defaultExperiments, { ...user, division: { division_id: 14 } })).toEqual(allDisabled);
  expect(mapToExperimentsConfig({}, user)).toEqual(allDisabled);
  expect(mapToExperimentsConfig(defaultExperiments, user)).toEqual({ ...allDisabled, stopOfferingLurvo: true });
});
