/*
 * Chooses a document in two steps: the instrument determines the kind of document, then the
 * division and spread betting determine the set of links it is taken from.
 */
import { KELCFDDocumentLink, KELSpreadBetCFDDocumentLink, KEMCFDDocumentLink } from '../documentLinks';
import { type NativeInstrument } from '../engine/useInstrumentsQuery';
import { AssetClass, InstrumentType } from '../engine/engineApi';
import { Division } from '../enumerations';

/**
 * Asset classes that aren't listed here have no document.
 */
const documents = {
  [AssetClass.Bond]: 'Bonds',
  [AssetClass.Commodity]: 'Commodities',
  [AssetClass.Currency]: 'Forex',
  [AssetClass.Index]: 'Indices',
} as const;

/** Returns the path of an instrument's key information document on the public site, or undefined if there is none. */
export function getKeyInformationDocumentPath(
  { type, assetClass }: Pick<NativeInstrument, 'type' | 'assetClass'>,
  division: Division | undefined,
  isSpreadBetting: boolean,
): string | undefined {
  // The type is checked first, because gold can have the asset class `Commodity` and would
  // otherwise get the "Commodities" document.
  const document = type === InstrumentType.Metal ? 'PreciousMetals' : assetClass && documents[assetClass];
  if (!document) return undefined;
  // `isSpreadBetting` has no influence for this division.
  if (division === Division.KEM) return KEMCFDDocumentLink[document];
  if (division !== Division.KEL) return undefined;
  return (isSpreadBetting ? KELSpreadBetCFDDocumentLink : KELCFDDocumentLink)[document];
}
