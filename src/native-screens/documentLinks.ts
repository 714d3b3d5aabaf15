// Paths of the key information documents on the broker's public site, with one table for each account type that has
// them.

const buildLegalServicePath = (document: string) => `/legal/documents?document=${document}&language=en`;
/**
 * Inserts the name as it is, without encoding, so it must already be valid in a URL. For example,
 * "kem-cfd-forex" gives a path that ends in "kem-cfd-forex.pdf".
 */
const buildPdfPath = (document: string) => `/documents/key-information/${document}.pdf`;

/**
 * The three tables have the same keys, so code that has chosen a table can look up an asset class
 * in the same way in each.
 */
export const KELCFDDocumentLink = {
  Forex: buildLegalServicePath('kel-cfd-forex'),
  Indices: buildLegalServicePath('kel-cfd-indices'),
  PreciousMetals: buildLegalServicePath('kel-cfd-precious-metals'),
  Commodities: buildLegalServicePath('kel-cfd-commodities'),
  Bonds: buildLegalServicePath('kel-cfd-bonds'),
} as const;

export const KELSpreadBetCFDDocumentLink = {
  Forex: buildLegalServicePath('kel-spread-bet-forex'),
  Indices: buildLegalServicePath('kel-spread-bet-indices'),
  PreciousMetals: buildLegalServicePath('kel-spread-bet-precious-metals'),
  Commodities: buildLegalServicePath('kel-spread-bet-commodities'),
  Bonds: buildLegalServicePath('kel-spread-bet-bonds'),
} as const;

/**
 * Unlike the other two tables, this one points directly to PDF files.
 */
export const KEMCFDDocumentLink = {
  Forex: buildPdfPath('kem-cfd-forex'),
  Indices: buildPdfPath('kem-cfd-indices'),
  PreciousMetals: buildPdfPath('kem-cfd-precious-metals'),
  Commodities: buildPdfPath('kem-cfd-commodities'),
  Bonds: buildPdfPath('kem-cfd-bonds'),
} as const;
