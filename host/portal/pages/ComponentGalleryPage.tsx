import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonType, GridBasis, Text, TextSize, TextVariant, TextWeight } from '~/design-system';
import {
  ActionButtons,
  type AmountValidator,
  AmountField,
  ConfirmPage,
  type PaymentState,
  QuickAmounts,
  Summary,
  CopyText,
  NumberedStep,
  CARD_ITEM_STATE,
  CardStateItem,
  EnvBadge,
  HeaderWithActionButton,
  PrintID,
  sendToPrinter,
  TextField,
} from '~/funding-frontend';
import {
  AccountItemWithInfoList,
  AccountSelector,
  Badge,
  BadgeType,
  Bone,
  DrawerAction,
  ResponsiveSelect,
  StaticBanner,
  useDrawerDispatch,
  UserItemWithInfoList,
} from '~/page-kit';
import { PortalPage } from './PortalPage';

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

function AccountSelectorSample() {
  const [selectedId, setSelectedId] = useState<string>();
  return (
    <AccountSelector
      accounts={accounts}
      selectedId={selectedId}
      onSelect={({ account_id }) => setSelectedId(account_id)}
      validateAccount={({ name }) => name === 'Coins' && 'This account does not accept deposits in dollars.'}
      addNewAccountOption
      labels={labels}
    />
  );
}

function MultiSelectSample() {
  const [selected, setSelected] = useState<string[]>([]);
  return (
    <ResponsiveSelect
      options={months.map((month) => ({ label: month, value: month }))}
      selectedValues={selected}
      onSelection={setSelected}
      headerRenderer={() => <Text style={styles.months}>{selected.join(', ') || 'Months'}</Text>}
      drawerTitle="Months"
      drawerClearOption
      multiSelect
      closeOnSelect={false}
      labels={labels}
    />
  );
}

function AccountAndUserSample() {
  const [isTicked, setTicked] = useState(false);
  const [user, setUser] = useState(0);
  const account = { accountId: '101-004-7000001-001', accountType: 'MARL', currency: 'USD', createdTime: '2024-03-05' };
  return (
    <>
      <AccountItemWithInfoList accounts={[{ ...account, checked: isTicked }]} onPress={() => setTicked(!isTicked)} />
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

function TextFieldSample() {
  const [code, setCode] = useState('4B-17');
  const error = /^\w*$/.test(code) ? undefined : 'A code can only contain letters and digits.';
  return <TextField label="Code" value={code} onChange={setCode} error={error} />;
}

/** Asks for an amount, shows a summary and simulates a payment with an unknown outcome. */
function PaymentSample() {
  const [amount, setAmount] = useState<number>();
  const [isConfirming, setIsConfirming] = useState(false);
  const [state, setState] = useState<PaymentState>('idle');
  const tooMuch: AmountValidator = (sum) => (sum?.gt(10_000) ? 'You can pay up to $10,000.' : undefined);
  if (!isConfirming || !amount)
    return (
      <>
        <AmountField label="Amount" currency="USD" value={amount} onChange={setAmount} validators={[tooMuch]} />
        <QuickAmounts options={[100, 500, 1000]} currency="USD" value={amount} onChange={setAmount} />
        <Button fit title="Continue" disabled={!amount} onPress={() => setIsConfirming(true)} />
      </>
    );
  return (
    <ConfirmPage state={state} onConfirm={() => setState('unknown')} onBack={() => setIsConfirming(false)}>
      <Summary
        heading="Confirm deposit"
        amount={amount}
        currency="USD"
        rows={[{ label: 'Deposit to', value: 'Practice USD', note: '7100001' }]}
      />
    </ConfirmPage>
  );
}

function DrawerSample() {
  const dispatch = useDrawerDispatch();
  const close = () => dispatch({ type: DrawerAction.HIDE_DRAWER });
  const content = (
    <View style={styles.drawer}>
      <Text>The page defines the content of the drawer.</Text>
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
  months: { borderWidth: 1, borderColor: '#8888', borderRadius: 4, padding: GridBasis },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: GridBasis },
  drawer: { gap: 2 * GridBasis, padding: 3 * GridBasis },
});

const componentSamples: readonly { name: string; sample: ReactNode }[] = [
  { name: 'Account selector', sample: <AccountSelectorSample /> },
  { name: 'Multi-select', sample: <MultiSelectSample /> },
  {
    name: 'Badges',
    sample: (
      <View style={styles.row}>
        {Object.values(BadgeType).map((type) => (
          <Badge key={type} type={type} label={type} />
        ))}
        <EnvBadge />
      </View>
    ),
  },
  { name: 'Loading', sample: <Bone width={240} /> },
  { name: 'Banner', sample: <StaticBanner title="Deposits by bank transfer take one to three business days." /> },
  {
    name: 'Documents',
    sample: (
      <View style={styles.row}>
        {Object.values(CARD_ITEM_STATE).map((state) => (
          <CardStateItem key={state} title="March 2024" cardState={state} onPress={() => undefined} />
        ))}
      </View>
    ),
  },
  { name: 'Account and user lists', sample: <AccountAndUserSample /> },
  { name: 'Text field', sample: <TextFieldSample /> },
  { name: 'Heading with a back button', sample: <HeaderWithActionButton headerTitle="Add a bank account" /> },
  { name: 'Drawer', sample: <DrawerSample /> },
  { name: 'Payment', sample: <PaymentSample /> },
  {
    name: 'Instructions',
    sample: (
      <>
        <NumberedStep number={1}>Enter this reference in your banking app.</NumberedStep>
        <CopyText label="Reference" value="7100001" />
      </>
    ),
  },
  {
    name: 'Completed payment',
    sample: (
      <>
        <View id={PrintID.transferSummary}>
          <Text>Only this line is printed.</Text>
        </View>
        <ActionButtons
          backToAccountsOnClick={() => undefined}
          onCompleteClick={() => undefined}
          printOnClick={() => sendToPrinter(PrintID.transferSummary)}
        />
      </>
    ),
  },
];

/** Samples of the components that the funding and hub pages use. */
export const ComponentGalleryPage = () => (
  <PortalPage title="Component gallery">
    {componentSamples.map(({ name, sample }, index) => (
      // Stack each sample above the following ones, so that an open list covers the samples below it.
      <View key={name} style={[styles.sample, { zIndex: componentSamples.length - index }]}>
        <Text
          role="heading"
          aria-level={2}
          size={TextSize.size14}
          weight={TextWeight.Medium}
          variant={TextVariant.Secondary}
        >
          {name}
        </Text>
        {sample}
      </View>
    ))}
  </PortalPage>
);
