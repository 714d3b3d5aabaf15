/** The broker's divisions. `DivisionId[number]` returns the name. */
export enum DivisionId {
  KC = 1,
  KCAN = 2,
  KAP = 3,
  KEL = 4,
  VOD = 6,
  KAPCFD = 7,
  KJ = 9,
  KAU = 11,
  KEM = 12,
  KGM = 13,
  KT = 14,
}
