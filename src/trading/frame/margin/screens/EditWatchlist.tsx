import { contents } from '../../navigation/contents';
import { ModalStatusBar } from './ModalStatusBar';

export const EditWatchlist = () => (
  <>
    <ModalStatusBar />
    <contents.EditWatchlist />
  </>
);
