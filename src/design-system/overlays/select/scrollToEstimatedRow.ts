import { type FlatList } from 'react-native';

/** For `onScrollToIndexFailed`: rows that are measured have no known place before they are drawn. */
export const scrollToEstimatedRow = <Row>(
  list: FlatList<Row> | null,
  row: { index: number; averageItemLength: number },
) => list?.scrollToOffset({ offset: row.index * row.averageItemLength, animated: false });
