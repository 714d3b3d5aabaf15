import { type SelectOption } from '~/page-kit';
import { type Country } from '../../records/bankAccount';

/** A code that the back end lists and that is no country of its own. */
const excludedCountryCode = 'PS-GZA';

/** The countries by their names in the user's language, and in its order. */
export function getCountryOptions(
  countries: readonly Country[],
  names: Readonly<Record<string, string>>,
  locale: string,
): SelectOption[] {
  const { compare } = new Intl.Collator(locale);
  const lower = (text: string) => text.toLocaleLowerCase(locale);
  return countries
    .filter(({ cc2 }) => cc2 !== excludedCountryCode)
    .map(({ cc2, name }) => ({ value: cc2, label: names[`country.${cc2}`] || name }))
    .sort((one, other) => compare(lower(one.label), lower(other.label)));
}

/** Those that begin with the text. */
export const getOptions = (searchText: string, options: readonly SelectOption[]) =>
  options.filter(({ label }) => label.toLowerCase().startsWith(searchText.toLowerCase()));
