import { useShowCustomerService } from '../shell/marketing/CustomerServiceModal';
import { AccountPlatform } from './AccountPlatform';
import { ResponsiveAddNewAccount } from './ResponsiveAddNewAccount';

const noAccounts: readonly never[] = [];
const options = [AccountPlatform.MT5];

/** Form for a new MT5 account, opened from the marketing strip above the portal's accounts list. */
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
