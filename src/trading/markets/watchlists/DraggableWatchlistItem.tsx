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

/** The gateway may know one that the app doesn't. */
const categories: Partial<Record<string, MessageKey>> = assetClassesTranslationsMap;

/** A row of the editor. Memoised by hand: what else it is given never changes what it does. */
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
