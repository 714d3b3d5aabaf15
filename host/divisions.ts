/** The broker's legal divisions. Most funding features depend on the user's division. */
export const divisions: Readonly<Record<number, string>> = {
  1: 'KC · United States',
  2: 'KCAN · Canada',
  3: 'KAP · Singapore',
  4: 'KEL · United Kingdom',
  6: 'VOD · United States',
  7: 'KAPCFD · Singapore',
  11: 'KAU · Australia',
  13: 'KGM',
  14: 'KT · Poland',
};

export const defaultDivision = 4;
export const polishDivision = 14;
