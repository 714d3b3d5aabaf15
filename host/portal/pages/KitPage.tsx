import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import {
  AccountItemWithInfoList,
  AccountSelector,
  ActionButtons,
  Badge,
  BadgeType,
  Bone,
  CARD_ITEM_STATE,
  CardStateItem,
  DrawerAction,
  EnvBadge,
  HeaderWithActionButton,
  PrintID,
  ResponsiveSelect,
  sendToPrinter,
  StaticBanner,
  useDrawerDispatch,
  UserItemWithInfoList,
} from '~/funding-frontend';
import { PageTitle } from './PageTitle';

const text = (id: string, defaultMessage: string) => ({ id: `kit.${id}`, defaultMessage });
const labels = {
  apply: text('apply', 'Apply'),
  cancel: text('cancel', 'Cancel'),
  clear: text('clear', 'Clear'),
  newAccount: text('newAccount', 'Open a new account'),
  selectAccount: text('selectAccount', 'Select an account'),
};
const accounts = [
  { account_id: '501', name: 'Practice USD', balance: '10000.00', currency: 'USD', account_type: [] },
  { account_id: '502', name: 'Everyday trading', balance: '0', currency: 'EUR', account_type: ['MT4', 'LEGACY'] },
  { account_id: '503', name: 'Coins', balance: '125.5', currency: 'USD', account_type: ['CRYPTO'] },
];
const months = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September', 'October'];

/** The pieces that the funding and hub pages are made of, each as its users see it. */
export const KitPage = () => (
  <>
    <PageTitle>Pieces</PageTitle>
    <Sample name="Account selector">
      <Accounts />
    </Sample>
    <Sample name="Select with several choices">
      <Months />
    </Sample>
    <Sample name="Badges">
      <View style={styles.row}>
        {Object.values(BadgeType).map((type) => (
          <Badge key={type} type={type} label={type} />
        ))}
        <EnvBadge />
      </View>
    </Sample>
    <Sample name="Loading">
      <Bone width={240} />
    </Sample>
    <Sample name="Notice">
      <StaticBanner title="Deposits by bank transfer take one to three business days." />
    </Sample>
    <Sample name="Documents">
      <View style={styles.row}>
        {Object.values(CARD_ITEM_STATE).map((state) => (
          <CardStateItem key={state} title="March 2024" cardState={state} onPress={() => undefined} />
        ))}
      </View>
    </Sample>
    <Sample name="Accounts and users to choose from">
      <People />
    </Sample>
    <Sample name="Heading with a way back">
      <HeaderWithActionButton headerTitle="Add a bank account" />
    </Sample>
    <Sample name="Drawer">
      <OpenDrawer />
    </Sample>
    <Sample name="End of a payment">
      <View id={PrintID.transferSummary}>
        <Text>This line alone is printed.</Text>
      </View>
      <ActionButtons
        backToAccountsOnClick={() => undefined}
        onCompleteClick={() => undefined}
        printOnClick={() => sendToPrinter(PrintID.transferSummary)}
      />
    </Sample>
  </>
);

const Sample = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.sample}>
    <Text
      role="heading"
      aria-level={2}
      size={TextSize.size14}
      weight={TextWeight.Medium}
      variant={TextVariant.Secondary}
    >
      {name}
    </Text>
    {children}
  </View>
);

function Accounts() {
  const [chosen, setChosen] = useState<string>();
  return (
    <AccountSelector
      accounts={accounts}
      selectedId={chosen}
      onSelect={({ account_id }) => setChosen(account_id)}
      validateAccount={({ name }) => name === 'Coins' && 'This account takes no deposits in dollars.'}
      addNewAccountOption
      labels={labels}
    />
  );
}

function Months() {
  const [chosen, setChosen] = useState<string[]>([]);
  return (
    <ResponsiveSelect
      options={months.map((month) => ({ label: month, value: month }))}
      selectedValues={chosen}
      onSelection={setChosen}
      headerRenderer={() => <Text>{chosen.join(', ') || 'No month'}</Text>}
      drawerTitle="Months"
      drawerClearOption
      multiSelect
      closeOnSelect={false}
      labels={labels}
    />
  );
}

function People() {
  const [ticked, setTicked] = useState(false);
  const [user, setUser] = useState(0);
  const account = { accountId: '101-004-7000001-001', accountType: 'MARL', currency: 'USD', createdTime: '2024-03-05' };
  return (
    <>
      <AccountItemWithInfoList accounts={[{ ...account, checked: ticked }]} onPress={() => setTicked(!ticked)} />
      <UserItemWithInfoList
        users={[
          { email: 'alex@mail.example', username: 'amorgan' },
          { email: 'sam@mail.example', username: 'sam' },
        ]}
        selectedUserIndex={user}
        onPress={setUser}
      />
    </>
  );
}

function OpenDrawer() {
  const dispatch = useDrawerDispatch();
  const close = () => dispatch({ type: DrawerAction.HIDE_DRAWER });
  const content = (
    <View style={styles.drawer}>
      <Text>Whatever a page puts here.</Text>
      <Button fit title="Close" onPress={close} />
    </View>
  );
  return (
    <Button
      fit
      type={ButtonType.Secondary}
      title="Open the drawer"
      onPress={() =>
        dispatch({
          type: DrawerAction.SHOW_DRAWER,
          payload: { children: content, onBackdropPress: close, height: 250 },
        })
      }
    />
  );
}

const styles = StyleSheet.create({
  sample: { gap: GridBasis, marginBottom: 4 * GridBasis },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis },
  drawer: { gap: 2 * GridBasis, padding: 3 * GridBasis },
});
