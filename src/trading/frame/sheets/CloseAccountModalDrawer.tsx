import { contents } from '../navigation/contents';
import { type SheetProps } from './openSheet';

type Props = SheetProps & { accountID: string; mail: string };

/** How to close an account; whatever is pressed in it closes the sheet. */
export const CloseAccountModalDrawer = ({ accountID, mail, onModalClose }: Props) => (
  <contents.CloseAccountDrawer
    expanded
    accountID={accountID}
    mail={mail}
    onPress={onModalClose}
    onBackdropPress={onModalClose}
    onMailPressCallback={onModalClose}
  />
);
