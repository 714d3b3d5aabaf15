import { CloseAccountDrawer } from '../../portfolio/accounts/CloseAccountDrawer';
import { type SheetProps } from '../../screen-kit/sheets/openSheet';

type Props = SheetProps & { accountID: string; mail: string };

/** Sheet that explains how to close an account. Pressing the email address or the button also closes the sheet. */
export const CloseAccountModalDrawer = ({ accountID, mail, onModalClose }: Props) => (
  <CloseAccountDrawer accountID={accountID} mail={mail} onPress={onModalClose} onMailPressCallback={onModalClose} />
);
