import { AccountPlatform } from './AccountPlatform';
import { ResponsiveAddNewAccount } from './ResponsiveAddNewAccount';

const none: readonly never[] = [];
const options = [AccountPlatform.MT5];

type Props = { onClose: (created: boolean) => void; popCustomerServiceModal: () => void };

/** What the strip above the accounts opens in the portal. */
export const AddMt5Account = (props: Props) => (
  <ResponsiveAddNewAccount {...props} visible accounts={none} mt5Accounts={none} options={options} />
);
