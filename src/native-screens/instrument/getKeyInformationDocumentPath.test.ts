/*
 * Checks which document path results from an instrument's type and asset class, the division and
 * spread betting.
 */
import { KELCFDDocumentLink, KELSpreadBetCFDDocumentLink, KEMCFDDocumentLink } from '../documentLinks';
import { AssetClass, InstrumentType } from '../engine/engineApi';
import { Division } from '../enumerations';
import { getKeyInformationDocumentPath } from './getKeyInformationDocumentPath';

/**
 * Has the asset class of a commodity but the type of a metal, so its rows prove that the type
 * takes precedence.
 */
const gold = { type: InstrumentType.Metal, assetClass: AssetClass.Commodity };
const oil = { type: InstrumentType.Cfd, assetClass: AssetClass.Commodity };

// The `KEM` row sets spread betting to true and still expects the ordinary document. The last two
// rows cover a division without documents and an instrument without an asset class.
test.each([
  [gold, Division.KEL, false, KELCFDDocumentLink.PreciousMetals],
  [gold, Division.KEL, true, KELSpreadBetCFDDocumentLink.PreciousMetals],
  [oil, Division.KEM, true, KEMCFDDocumentLink.Commodities],
  [gold, Division.KC, false, undefined],
  [{ type: InstrumentType.Cfd, assetClass: undefined }, Division.KEL, false, undefined],
])(
  'for the instrument %j in division %d (spread betting: %s), returns the key information document %s',
  (instrument, division, isSpreadBetting, path) => {
    expect(getKeyInformationDocumentPath(instrument, division, isSpreadBetting)).toBe(path);
  },
);
