/** IDs of the broker's divisions. */
export enum FundingDivision {
  KC = 1,
  KCAN = 2,
  KAP = 3,
  KEL = 4,
  VOD = 6,
  KAPCFD = 7,
  KAU = 11,
  KGM = 13,
  KT = 14,
}

/** Divisions with their own messages. `value` is the name that back-end URLs use. */
export const divisions = [
  { name: 'KC', division_id: FundingDivision.KC, value: 'corporate' },
  { name: 'VOD', division_id: FundingDivision.VOD, value: 'vod' },
  { name: 'KCAN', division_id: FundingDivision.KCAN, value: 'canada' },
  { name: 'KAP', division_id: FundingDivision.KAP, value: 'kap' },
  { name: 'KEL', division_id: FundingDivision.KEL, value: 'kel' },
  { name: 'KAP_CFD', division_id: FundingDivision.KAPCFD, value: 'kap-cfd' },
  { name: 'KAU', division_id: FundingDivision.KAU, value: 'kau' },
] as const;

/**
 * Returns the most specific entry of a table. The one for the division (`creditCard_kel`) comes first, then the one for
 * the 9vr group (`creditCard_9vr`), then the general one.
 */
export function getLabel<Label>(
  table: Readonly<Record<string, Label>>,
  key: string,
  divisionId?: number,
  is9vr = false,
): Label | undefined {
  const division = divisions.find(({ division_id }) => division_id === divisionId);
  const keys = [division && `${key}_${division.name.toLowerCase()}`, is9vr && `${key}_9vr`, key];
  const mostSpecificKey = keys.find((name) => name && Object.hasOwn(table, name));
  return mostSpecificKey ? table[mostSpecificKey] : undefined;
}
