/*
 * Shows the favourites as draggable rows above a save button. `useEditWatchlist` holds the edited
 * list, and both star presses and row moves change it through `setWatchlistItems`. A successful
 * save closes the screen, while a failed one shows a toast and leaves the screen open for another
 * attempt.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, Spinner, SpinnerSize, ToastSeverity, useLocale } from '~/design-system';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { type MarginNavigation } from '../../screen-kit/navigation/routes';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';
import { FavouritesEmptyState } from '../lists/FavouritesEmptyState';
import { SomethingWentWrong } from '../lists/SomethingWentWrong';
import { DraggableWatchlistItem } from './DraggableWatchlistItem';
import { BottomActionBar, SEPARATOR_HEIGHT } from './editWatchlistParts';
import { ReorderableList } from './ReorderableList';
import { useEditWatchlist } from './useEditWatchlist';
import { WATCHLIST_ITEM_HEIGHT } from './WatchlistItem';

/** Lets the user reorder and remove favourites. Changes are only stored when the user saves them. */
export function EditWatchlist() {
  const { lang } = useLocale();
  const toast = useGlobalToasts();
  const closeScreen = useCloseScreen();
  const navigation = useNavigation<MarginNavigation>();
  const { watchlistItems, setWatchlistItems, ...edit } = useEditWatchlist();
  // These early returns must stay below all hooks, because React needs the same hooks in the same
  // order on each render.
  if (edit.isLoading) return <Spinner size={SpinnerSize.Large} />;
  if (edit.isError) return <SomethingWentWrong onRetry={edit.retry} />;

  // Flips the star but leaves the row in the list, so a second press undoes the first.
  const toggle = (id: string) =>
    setWatchlistItems((items) =>
      items.map((item) => (item.id === id ? { ...item, isFavorite: !item.isFavorite } : item)),
    );
  // Closes the screen only after the save has resolved. A rejection is caught here, which is why
  // the button can ignore the returned promise.
  const save = async () => {
    try {
      await edit.handleSaveChanges();
      closeScreen();
    } catch {
      toast(lang('favourites_not_saved'), { severity: ToastSeverity.Error });
    }
  };
  return (
    <>
      <View style={styles.list} pointerEvents={edit.isSaving ? 'none' : 'auto'}>
        {watchlistItems.length > 0 ? (
          <ReorderableList
            rows={watchlistItems}
            getName={({ displayName, id }) => displayName || id}
            rowHeight={WATCHLIST_ITEM_HEIGHT + SEPARATOR_HEIGHT}
            onMove={(from, to) => setWatchlistItems((items) => moveRow(items, from, to))}
            // The screen can't be swiped away during a drag. Otherwise, dragging a row down would also drag the screen.
            onDragChange={(isDragging) => navigation.setOptions({ gestureEnabled: !isDragging })}
            renderRow={(item, drag, handle) => (
              <DraggableWatchlistItem item={item} onToggleFavorite={toggle} drag={drag} handle={handle} />
            )}
          />
        ) : (
          <FavouritesEmptyState />
        )}
      </View>
      <BottomActionBar>
        <Button
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang('save_changes')}
          disabled={!edit.hasChanges || edit.isSaving}
          loading={edit.isSaving}
          onPress={() => void save()}
        />
      </BottomActionBar>
    </>
  );
}

/**
 * Copies the rows, because React state must not be mutated. The inner `splice` runs first, so `to`
 * is the row's index in the finished list: moving 0 to 2 in [A, B, C, D] leaves [B, C, D] and then
 * gives [B, C, A, D].
 */
const moveRow = <Row,>(rows: readonly Row[], from: number, to: number): Row[] => {
  const next = [...rows];
  next.splice(to, 0, ...next.splice(from, 1));
  return next;
};

/**
 * Takes the space above the bar and may become shorter than its rows, which then scroll.
 */
const styles = StyleSheet.create({ list: { flex: 1, minHeight: 0 } });
