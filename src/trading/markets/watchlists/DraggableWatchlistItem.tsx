import { memo } from 'react';
import { type GestureResponderEvent } from 'react-native';
import { type RowHandle } from './useReordering';
import { Separator } from './editorParts';
import { type WatchlistEditorItem } from './useEditWatchlist';
import { WatchlistItem } from './WatchlistItem';

type Props = {
  item: WatchlistEditorItem;
  onToggleFavorite: (id: string) => void;
  drag: (touch: GestureResponderEvent) => void;
  handle: RowHandle;
};

/** A row of the editor. Memoised by hand: what else it is given never changes what it does. */
export const DraggableWatchlistItem = memo(
  function DraggableWatchlistItem({ item, ...actions }: Props) {
    return (
      <>
        <WatchlistItem {...item} {...actions} />
        <Separator />
      </>
    );
  },
  (last, next) => last.item.id === next.item.id && last.item.isFavorite === next.item.isFavorite,
);
