import {
  builtInExperiments,
  type HubExperimentEntry,
  mapToExperimentsConfig,
  shouldStopOfferingLurvo,
} from './experiments';

const begin = Date.parse('2023-01-20T00:00:00') / 1000;
const user = { user: { user_id: 1, entrydate: begin + 1 }, division: { division_id: 4 }, segmentation_percentage: 0.5 };
const entry = { isEnabled: true, percentage: 50, rolloutDate: '2023-01-20T00:00:00' };

test.each<[string, Partial<HubExperimentEntry>, number, number | string, boolean]>([
  ['one second after the rollout began', {}, begin + 1, 0.5, true],
  ['at the very moment', {}, begin, 0.5, false],
  ['a segment told as text', {}, begin + 1, '0.5', true],
  ['a segment above the percentage', {}, begin + 1, 0.51, false],
  ['7 percent of 0.07, which doubles put above it', { percentage: 7 }, begin + 1, 0.07, false],
  ['an entry that is off', { isEnabled: false }, begin + 1, 0.5, false],
  ['no date', { rolloutDate: undefined }, begin + 1, 0.5, false],
])('the offer ends for customers who registered: %s', (_name, change, entrydate, segment, isEnded) => {
  const customer = { ...user, user: { user_id: 1, entrydate }, segmentation_percentage: segment };
  expect(shouldStopOfferingLurvo({ ...entry, ...change }, customer)).toBe(isEnded);
});

test('a division that no experiment names has none of the features', () => {
  const nowhere = { cryptoDepositEnabled: false, cryptoWithdrawEnabled: false, stopOfferingLurvo: false };
  expect(mapToExperimentsConfig(builtInExperiments, { ...user, division: { division_id: 14 } })).toEqual(nowhere);
  expect(mapToExperimentsConfig({}, user)).toEqual(nowhere);
  expect(mapToExperimentsConfig(builtInExperiments, user)).toEqual({ ...nowhere, stopOfferingLurvo: true });
});
