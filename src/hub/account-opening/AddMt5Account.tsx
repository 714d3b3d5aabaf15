import { useShowCustomerService } from '../shell/marketing/CustomerServiceModal';
import { AccountPlatform } from './AccountPlatform';
import { ResponsiveAddNewAccount } from './ResponsiveAddNewAccount';

const noAccounts: readonly never[] = [];
const options = [AccountPlatform.MT5];

/** MT5 account form, opened from the marketing banner above the portal's accounts list. */
export const AddMt5Account = ({ onClose }: { onClose: (created: boolean) => void }) => (
  <ResponsiveAddNewAccount
    visible
    accounts={noAccounts}
    mt5Accounts={noAccounts}
    options={options}
    popCustomerServiceModal={useShowCustomerService()}
    onClose={onClose}
  />
);
