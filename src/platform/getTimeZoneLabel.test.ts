import { getTimeZoneLabel } from './getTimeZoneLabel';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['adds the offset to "GMT", which iOS returns for a time zone without a name', 'GMT', -480, 'GMT+0800'],
  ['returns "GMT" for Greenwich Mean Time', 'GMT', 0, 'GMT'],
  ['returns the name of a time zone', 'CET', -60, 'CET'],
])('%s', (_, value, offset, label) => {
  jest.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts').mockReturnValue([{ type: 'timeZoneName', value }]);
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  jest.spyOn(Date.prototype, 'toTimeString').mockReturnValue('20:15:00 GMT+0800');
  expect(getTimeZoneLabel('en')).toBe(label);
});
