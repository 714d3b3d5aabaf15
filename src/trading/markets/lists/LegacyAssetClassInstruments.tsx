/*
 * Loads an asset class page by page through GraphQL and hands the resulting source to
 * `LegacyList`, which renders the rows and errors and asks for further pages. The query is skipped
 * while the list isn't focused.
 */
import { graphql } from '../../data/graphql/documents';
import { useGraphQLList } from '../../data/graphql/hooks';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { instrumentsListItemFragment, type LegacyInstrument } from '../rows/LegacyInstrument';
import { type InstrumentListProps } from './InstrumentListProps';
import { LegacyList } from './LegacyList';
import { InstrumentsEmptyState } from './InstrumentsEmptyState';

/**
 * The fragment is appended to the document, because the query refers to it by name.
 */
export const assetClassInstrumentsQuery = graphql<
  { instrumentsByAssetClass: LegacyInstrument[] | null },
  { assetClass: readonly string[]; offset: number; limit: number }
>(`
  query AssetClassInstruments_InstrumentsByAssetClassQuery($assetClass: [String], $offset: Int!, $limit: Int!) {
    instrumentsByAssetClass(assetClass: $assetClass, offset: $offset, limit: $limit) {
      ...InstrumentsListItemFragment
    }
  }
  ${instrumentsListItemFragment}
`);

type Props = InstrumentListProps & {
  /** The GraphQL service has several names for some asset classes. */
  assetClass: readonly string[];
  isFocused: boolean;
};

/** Instruments in an asset class, loaded from the GraphQL service when the list is first focused. */
export function LegacyAssetClassInstruments({ assetClass, isFocused, ...list }: Props) {
  const source = useGraphQLList(assetClassInstrumentsQuery, {
    variables: { assetClass, offset: 0, limit: PAGINATION_LIMIT },
    // The next offset is the number of rows loaded so far. After 40 rows, for example, the next
    // page starts at offset 40, which is the 41st instrument.
    nextPage: (rows) => ({ offset: rows.length }),
    skip: !isFocused,
  });
  return <LegacyList {...list} source={source} ListEmptyComponent={InstrumentsEmptyState} />;
}
