import { getCountryOptions, getOptions } from './getCountryOptions';

const countries = [
  { cc2: 'US', name: 'USA' },
  { cc2: 'PS-GZA', name: 'Ulm' },
  { cc2: 'AT', name: 'Austria' },
  { cc2: 'UA', name: 'Ukraine' },
  { cc2: 'AX', name: 'Åland Islands' },
];

test('finds countries by the beginning of their translated names', () => {
  const options = getCountryOptions(countries, { 'country.US': 'United States' }, 'en');
  const labels = (text: string) => getOptions(text, options).map(({ label }) => label);
  expect(labels('')).toEqual(['Åland Islands', 'Austria', 'Ukraine', 'United States']);
  expect(labels('u')).toEqual(['Ukraine', 'United States']);
  expect(labels('nited')).toEqual([]);
});
