import { type FlatList } from 'react-native';

/**
 * Handler for `onScrollToIndexFailed`. The exact position of a row is unknown until it is rendered and measured, so it
 * is estimated.
 */
export const scrollToEstimatedRow = <Row>(
  list: FlatList<Row> | null,
  row: { index: number; averageItemLength: number },
) => list?.scrollToOffset({ offset: row.index * row.averageItemLength, animated: false });
