import { NativeHostActionType } from '../../app-shell/host-messages';
import { useDispatch } from '../../app-shell/store';

/** Returns a function that asks the host to close the screen. */
export function useDismissScreen() {
  const dispatch = useDispatch();
  return () => dispatch({ type: NativeHostActionType.DismissScreen });
}

/** Returns a function that asks the host to scan a card, either from an image in the gallery or with the camera. */
export function useCardScan() {
  const dispatch = useDispatch();
  return (kind: string) =>
    dispatch({
      type: kind === 'gallery' ? NativeHostActionType.ShowCardGallery : NativeHostActionType.ShowCardScan,
    });
}
