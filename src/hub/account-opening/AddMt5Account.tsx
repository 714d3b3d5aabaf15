import { useShowCustomerService } from '../shell/marketing/CustomerServiceModal';
import { AccountPlatform } from './AccountPlatform';
import { ResponsiveAddNewAccount } from './ResponsiveAddNewAccount';

const none: readonly never[] = [];
const options = [AccountPlatform.MT5];

/** What the strip above the accounts opens in the portal. */
export const AddMt5Account = ({ onClose }: { onClose: (created: boolean) => void }) => (
  <ResponsiveAddNewAccount
    visible
    accounts={none}
    mt5Accounts={none}
    options={options}
    popCustomerServiceModal={useShowCustomerService()}
    onClose={onClose}
  />
);
