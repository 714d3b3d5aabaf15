import { getTimeZoneLabel } from './getTimeZoneLabel';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a zone without a name of its own, which iPhones call "GMT"', 'GMT', -480, 'GMT+0800'],
  ['Greenwich itself', 'GMT', 0, 'GMT'],
  ['a zone with a name', 'CET', -60, 'CET'],
])('%s', (_, value, offset, label) => {
  jest.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts').mockReturnValue([{ type: 'timeZoneName', value }]);
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  jest.spyOn(Date.prototype, 'toTimeString').mockReturnValue('20:15:00 GMT+0800');
  expect(getTimeZoneLabel('en')).toBe(label);
});
