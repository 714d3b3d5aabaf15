import { type FlatList } from 'react-native';

/**
 * Handler for `onScrollToIndexFailed`. Estimates the row's position, because the exact one is unknown until the row has
 * been rendered and measured.
 */
export const scrollToEstimatedRow = <Row>(
  list: FlatList<Row> | null,
  row: { index: number; averageItemLength: number },
) => list?.scrollToOffset({ offset: row.index * row.averageItemLength, animated: false });
