import { memo } from 'react';
import { type GestureResponderEvent } from 'react-native';
import { type MessageKey, useLocale } from '~/design-system';
import { assetClassesTranslationsMap } from '../../data/enumerations/assetClasses';
import { type DragHandleProps } from './useDragToReorder';
import { Separator } from './editWatchlistParts';
import { type WatchlistEditorItem } from './useEditWatchlist';
import { WatchlistItem } from './WatchlistItem';

type Props = {
  item: WatchlistEditorItem;
  onToggleFavorite: (id: string) => void;
  drag: (touch: GestureResponderEvent) => void;
  handle: DragHandleProps;
};

/** Partial, because the gateway may return unknown categories. */
const categories: Partial<Record<string, MessageKey>> = assetClassesTranslationsMap;

/**
 * Row in the watchlist editor. The `memo` comparison ignores the callbacks. They change with each render, but always do
 * the same thing.
 */
export const DraggableWatchlistItem = memo(
  function DraggableWatchlistItem({ item, ...actions }: Props) {
    const { lang } = useLocale();
    const category = categories[item.tag];
    return (
      <>
        <WatchlistItem {...item} {...actions} tag={category ? lang(category) : item.tag} />
        <Separator />
      </>
    );
  },
  (last, next) => last.item.id === next.item.id && last.item.isFavorite === next.item.isFavorite,
);
