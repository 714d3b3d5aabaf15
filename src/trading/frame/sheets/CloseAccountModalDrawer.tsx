import { CloseAccountDrawer } from '../../portfolio/accounts/CloseAccountDrawer';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';

type Props = SheetProps & { accountID: string; mail: string };

/** How to close an account; whatever is pressed in it closes the sheet. */
export const CloseAccountModalDrawer = ({ accountID, mail, onModalClose }: Props) => (
  <CloseAccountDrawer accountID={accountID} mail={mail} onPress={onModalClose} onMailPressCallback={onModalClose} />
);
