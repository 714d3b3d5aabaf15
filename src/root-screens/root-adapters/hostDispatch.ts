import { NativeHostActionType } from '../../app-shell/host-messages';
import { useDispatch } from '../../app-shell/store';

/** Gives the function that asks the host to close the screen. */
export function useDismissScreen() {
  const dispatch = useDispatch();
  return () => dispatch({ type: NativeHostActionType.DismissScreen });
}

/** Gives the function that asks the host for a card's data: from a picture of the gallery, else by camera. */
export function useCardScan() {
  const dispatch = useDispatch();
  return (kind: string) =>
    dispatch({
      type: kind === 'gallery' ? NativeHostActionType.ShowCardGallery : NativeHostActionType.ShowCardScan,
    });
}
