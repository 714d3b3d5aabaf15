/*
 * Lets the operator pick an account, a method and an amount, and hands them to the parent as one
 * payment. The form sends nothing itself: `onReceive` makes the request and deals with its
 * outcome. The account list is loaded here, and its first entry serves as the default. The amount
 * is cleared as soon as a payment is handed over, while the account and method stay for the next
 * one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  Input,
  InputType,
  Text,
  TextSize,
  TextWeight,
} from '~/design-system';
import { sandboxControl } from '../sandboxControl';
import { useSandboxData } from '../useSandboxData';

/** Payment methods that users pay with outside the app. The app only shows instructions for them. */
const methods = [
  { value: 'wire', label: 'Bank transfer' },
  { value: 'check', label: 'Cheque' },
  { value: 'dbs_fast', label: 'FAST transfer' },
  { value: 'dbs_paynow', label: 'PayNow' },
  { value: 'dbs_bill_payment', label: 'Bill payment' },
];

/**
 * Derived from the request function, so the form's payload follows any change to what
 * `simulatePayment` accepts.
 */
type IncomingPayment = Parameters<typeof sandboxControl.simulatePayment>[0];

/** Simulates an incoming payment from a user's bank. */
export function IncomingPaymentForm({ onReceive }: { onReceive: (payment: IncomingPayment) => Promise<void> }) {
  // Falls back to an empty list while there is no data. The account is then undefined as well,
  // which keeps the button disabled.
  const { data: accounts = [] } = useSandboxData(sandboxControl.getLiveAccounts);
  // Holds only an explicit choice. The default is worked out below, because the accounts aren't
  // known yet on the first render.
  const [selectedAccount, setSelectedAccount] = useState<string>();
  const [method, setMethod] = useState('wire');
  const [amount, setAmount] = useState<number>();
  // Computed on each render, so the first account becomes the default once the list arrives,
  // without an effect to copy it into state.
  const account = selectedAccount ?? accounts[0]?.id;

  const receive = async () => {
    // Repeats the button's condition, which also narrows both values to defined ones for the call
    // below. An amount of 0 counts as missing.
    if (!account || !amount) return;
    // Clearing before the await disables the button while the request runs, so a second press
    // doesn't repeat the payment. `amount` below still holds the value from this render: after
    // entering 250, the field is empty but 250 is sent.
    setAmount(undefined);
    await onReceive({ account, method, amount });
  };
  return (
    <View role="group" aria-label="Incoming payment" style={styles.form}>
      <Text size={TextSize.size14} weight={TextWeight.Medium} style={styles.title}>
        Incoming payment
      </Text>
      <View style={styles.account}>
        <Input
          type={InputType.Select}
          aria-label="Account"
          options={accounts.map(({ id, name }) => ({ value: id, label: name }))}
          value={account ? [account] : []}
          onChange={([next]) => setSelectedAccount(next)}
        />
      </View>
      <View style={styles.field}>
        <Input
          type={InputType.Select}
          aria-label="Method"
          options={methods}
          value={[method]}
          onChange={([next]) => setMethod(next ?? 'wire')}
        />
      </View>
      <View style={styles.field}>
        <Input type={InputType.Number} aria-label="Amount" placeholder="Amount" value={amount} onChange={setAmount} />
      </View>
      <Button
        fit
        type={ButtonType.Secondary}
        size={ButtonSize.Medium}
        title="Receive"
        disabled={!account || !amount}
        onPress={() => void receive()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: GridBasis },
  title: { width: '100%' },
  account: { flexGrow: 2, flexBasis: 200 },
  field: { flexGrow: 1, flexBasis: 140 },
});
