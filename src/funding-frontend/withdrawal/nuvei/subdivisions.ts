import { FundingDivision } from '~/page-kit';

/** Maps the names, postal code and ISO code of each state or province, in lower case, to its ISO code. */
const createSubdivisionCodeLookup = (names: Record<string, readonly string[]>): Readonly<Record<string, string>> =>
  Object.fromEntries(
    Object.entries(names).flatMap(([code, subdivisionNames]) =>
      [...subdivisionNames, code.slice(3).toLowerCase(), code.toLowerCase()].map((key) => [key, code]),
    ),
  );

export const isoSubdivisionCodesCanada = createSubdivisionCodeLookup({
  'CA-AB': ['alberta'],
  'CA-BC': ['british columbia', 'colombie-britannique'],
  'CA-MB': ['manitoba'],
  'CA-NB': ['new brunswick'],
  'CA-NL': ['newfoundland and labrador', 'terre-neuve-et-labrador'],
  'CA-NT': ['northwest territories'],
  'CA-NS': ['nova scotia'],
  'CA-NU': ['nunavut'],
  'CA-ON': ['ontario'],
  'CA-PE': ['prince edward island'],
  'CA-QC': ['quebec', 'québec'],
  'CA-SK': ['saskatchewan'],
  'CA-YT': ['yukon'],
});

/** Not used by any division yet. */
export const isoSubdivisionCodesAustralia = createSubdivisionCodeLookup({
  'AU-ACT': ['australian capital territory'],
  'AU-NSW': ['new south wales'],
  'AU-NT': ['northern territory'],
  'AU-QLD': ['queensland'],
  'AU-SA': ['south australia'],
  'AU-TAS': ['tasmania'],
  'AU-VIC': ['victoria'],
  'AU-WA': ['western australia'],
});

/**
 * Returns the ISO 3166-2 code for a Canadian province, ignoring case and accents. Returns null for unknown names and
 * other divisions.
 */
export function stateToIsoCodeMapper(division: number, stateName?: string | null): string | null {
  if (!stateName || division !== FundingDivision.KCAN) return null;
  const key = stateName
    .trim()
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '');
  return Object.hasOwn(isoSubdivisionCodesCanada, key) ? isoSubdivisionCodesCanada[key]! : null;
}
