// Where the key information documents lie on the maker's public site, a table for each kind of account that has some.

const inLegalService = (document: string) => `/legal/documents?document=${document}&language=en`;
const asFile = (document: string) => `/documents/key-information/${document}.pdf`;

export const KELCFDDocumentLink = {
  Forex: inLegalService('kel-cfd-forex'),
  Indices: inLegalService('kel-cfd-indices'),
  PreciousMetals: inLegalService('kel-cfd-precious-metals'),
  Commodities: inLegalService('kel-cfd-commodities'),
  Bonds: inLegalService('kel-cfd-bonds'),
} as const;

export const KELSpreadBetCFDDocumentLink = {
  Forex: inLegalService('kel-spread-bet-forex'),
  Indices: inLegalService('kel-spread-bet-indices'),
  PreciousMetals: inLegalService('kel-spread-bet-precious-metals'),
  Commodities: inLegalService('kel-spread-bet-commodities'),
  Bonds: inLegalService('kel-spread-bet-bonds'),
} as const;

export const KEMCFDDocumentLink = {
  Forex: asFile('kem-cfd-forex'),
  Indices: asFile('kem-cfd-indices'),
  PreciousMetals: asFile('kem-cfd-precious-metals'),
  Commodities: asFile('kem-cfd-commodities'),
  Bonds: asFile('kem-cfd-bonds'),
} as const;
