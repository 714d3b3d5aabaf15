import { type ReactNode, type Ref } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { type ColumnLayout } from './columns';

/** Imperative handle for scrolling the table. */
export interface TableHandle {
  scrollToOffset: (target: { offset: number; animated?: boolean }) => void;
  scrollToIndex: (target: { index: number; animated?: boolean }) => void;
  scrollToEnd: (options?: { animated?: boolean }) => void;
}

export interface TableListProps<Item extends object> {
  header: ReactNode;
  headerHeight: number;
  rows: readonly Item[];
  renderRow: (item: Item, index: number) => ReactNode;
  /** Offset of each row, followed by the end of the last row, in pixels. */
  rowOffsets: readonly number[];
  columnLayout: ColumnLayout;
  initialNumberOfRows: number;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  'aria-label'?: string;
  testID?: string;
  ref?: Ref<TableHandle>;
}

export const SCROLL_THROTTLE_MS = 500;
