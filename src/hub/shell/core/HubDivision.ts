/** The broker's divisions, with their IDs in the hub API. */
export enum HubDivision {
  KC = 1,
  KCAN = 2,
  KAP = 3,
  KEL = 4,
  TEST = 5,
  VOD = 6,
  KAP_CFD = 7,
  KJ_NON_CORPORATE = 9,
  KJ_CORPORATE = 10,
  KAU = 11,
  KEM = 12,
  KGM = 13,
  MARKET_DATA = 15,
}
