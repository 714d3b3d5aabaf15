/*
 * Puts the iPhone status bar adapter above the watchlist editor's content.
 */
import { screenComponents } from '../../navigation/screenComponents';
import { ModalStatusBar } from './ModalStatusBar';

export const EditWatchlist = () => (
  <>
    <ModalStatusBar />
    <screenComponents.EditWatchlist />
  </>
);
