import { graphql } from '../../data/graphql/documents';
import { useGraphQLList } from '../../data/graphql/hooks';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { instrumentsListItemFragment, type LegacyInstrument } from '../rows/LegacyInstrument';
import { type InstrumentListProps } from './InstrumentListProps';
import { LegacyList } from './LegacyList';
import { InstrumentsEmptyState } from './InstrumentsEmptyState';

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
  /** Some asset classes have several names in the GraphQL service. */
  assetClass: readonly string[];
  isFocused: boolean;
};

/** Instruments of one asset class from the GraphQL service. They are loaded when the list is first focused. */
export function LegacyAssetClassInstruments({ assetClass, isFocused, ...list }: Props) {
  const source = useGraphQLList(assetClassInstrumentsQuery, {
    variables: { assetClass, offset: 0, limit: PAGINATION_LIMIT },
    nextPage: (rows) => ({ offset: rows.length }),
    skip: !isFocused,
  });
  return <LegacyList {...list} source={source} ListEmptyComponent={InstrumentsEmptyState} />;
}
