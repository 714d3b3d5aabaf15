import {
  defaultExperiments,
  type HubExperimentEntry,
  mapToExperimentsConfig,
  shouldStopOfferingLurvo,
} from './experiments';

const rolloutStart = Date.parse('2023-01-20T00:00:00') / 1000;
const user = {
  user: { user_id: 1, entrydate: rolloutStart + 1 },
  division: { division_id: 4 },
  segmentation_percentage: 0.5,
};
const entry = { isEnabled: true, percentage: 50, rolloutDate: '2023-01-20T00:00:00' };

test.each<[string, Partial<HubExperimentEntry>, number, number | string, boolean]>([
  ['one second after the rollout began', {}, rolloutStart + 1, 0.5, true],
  ['at the very moment', {}, rolloutStart, 0.5, false],
  ['a segment told as text', {}, rolloutStart + 1, '0.5', true],
  ['a segment above the percentage', {}, rolloutStart + 1, 0.51, false],
  ['7 percent of 0.07, which doubles put above it', { percentage: 7 }, rolloutStart + 1, 0.07, false],
  ['an entry that is off', { isEnabled: false }, rolloutStart + 1, 0.5, false],
  ['no date', { rolloutDate: undefined }, rolloutStart + 1, 0.5, false],
])('the offer ends for customers who registered: %s', (_name, change, entrydate, segment, isEnded) => {
  const customer = { ...user, user: { user_id: 1, entrydate }, segmentation_percentage: segment };
  expect(shouldStopOfferingLurvo({ ...entry, ...change }, customer)).toBe(isEnded);
});

test('a division that no experiment names has none of the features', () => {
  const allDisabled = { cryptoDepositEnabled: false, cryptoWithdrawEnabled: false, stopOfferingLurvo: false };
  expect(mapToExperimentsConfig(defaultExperiments, { ...user, division: { division_id: 14 } })).toEqual(allDisabled);
  expect(mapToExperimentsConfig({}, user)).toEqual(allDisabled);
  expect(mapToExperimentsConfig(defaultExperiments, user)).toEqual({ ...allDisabled, stopOfferingLurvo: true });
});
