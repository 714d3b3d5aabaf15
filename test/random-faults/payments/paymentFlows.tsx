/*
 * Describes for each payment flow how to open its screen, which requests matter, how a user works
 * through it and what success looks like. The scenario generator picks flows here and aims faults
 * at their request paths, the simulated device opens the screen or page, and the final check
 * compares the route with the actual transfer. The action lists store no progress: each lookup
 * reads the current screen, so a flow continues from whatever step is shown.
 */
import { type ReactElement } from 'react';
import {
  Deposit,
  type FundingBootstrapProps,
  HubDeposit,
  HubFundingHistory,
  HubTransfer,
  HubWithdrawal,
  Transfer,
  UserProvider,
  Withdrawal,
  ZelmoHubTransfer,
  ZelmoMobileTransfer,
} from '~/funding-frontend';
import { type PageRoute } from '~/page-kit';
import {
  chooseOption,
  fillField,
  getHistoryRow,
  isTextShown,
  pressLabel,
  pressText,
  type UserAction,
} from './userActions';
import { type SimulatedDevice } from './createSimulatedDevice';
import { type PaymentIntent } from './createPaymentScenario';

type FundingScreenProps = FundingBootstrapProps & { onClose: () => void };

type PaymentFlow = {
  division: number;
  /** Account for which the screen is opened. */
  account: string;
  /** Renders the screen in the app. Undefined if the flow only exists in the portal. */
  renderScreen?: (screenProps: FundingScreenProps) => ReactElement;
  /** Page in the portal. */
  page: PageRoute;
  /** Path of the request that moves the money. */
  paymentCall: string;
  /** Path of an earlier request in the same flow. */
  preparationCall?: string;
  /** Source and destination of the money, as shown in the funding history. */
  route: string;
  /** Whether the screen shows that the payment is done. */
  isDone: (intent: PaymentIntent) => boolean;
  /** Prepares the account before the flow starts. */
  prepare?: (intent: PaymentIntent, device: SimulatedDevice) => Promise<unknown>;
  /** Possible actions, starting with the last step of the flow. The user performs the first one that is available. */
  getActions: (intent: PaymentIntent, device: SimulatedDevice) => readonly UserAction[];
};

const [KC, KEL, KT] = [1, 4, 14];
const noop = () => undefined;
const renderDeposit = ({ onClose, ...screenProps }: FundingScreenProps) => (
  <Deposit {...screenProps} onNavbarClose={onClose} onCardScan={noop} onRedirectToCardPayment={noop} />
);
const depositPage = { path: '/funding/deposit/:accountId?', page: <HubDeposit /> };

const pressContinue = pressText('CONTINUE');
/**
 * While CONFIRM is not shown, an empty amount field is filled, for example with 101. A filled
 * field offers no action, so the next lookup falls through to CONTINUE. If CONTINUE came first, it
 * would be pressed without an amount.
 */
const getDepositActions = ({ amount, taps }: PaymentIntent) => [
  pressText('CONFIRM', taps),
  fillField('Deposit Amount', () => amount),
  pressContinue,
];

export type PaymentFlowName =
  | 'virtual funds'
  | 'ACH'
  | 'PayPal'
  | 'withdrawal'
  | 'transfer'
  | 'cancellation'
  | 'Polish transfer';

export const paymentFlows: Readonly<Record<PaymentFlowName, PaymentFlow>> = {
  'virtual funds': {
    division: KEL,
    account: 'Practice USD',
    renderScreen: renderDeposit,
    page: depositPage,
    paymentCall: '*/game/deposit',
    route: 'Virtual funds > Practice USD',
    isDone: () => isTextShown('Deposit Confirmed'),
    getActions: getDepositActions,
  },
  ACH: {
    division: KC,
    account: 'Live USD',
    renderScreen: renderDeposit,
    page: depositPage,
    paymentCall: '*/payflow-ach/deposit',
    route: 'Prairie Credit Union#****0008#USD > Live USD',
    isDone: () => isTextShown('ACH Authorized'),
    // In the portal, the payment methods are listed beside the payment, and none of them is selected initially.
    getActions: (intent) => [...getDepositActions(intent), pressText('DEPOSIT'), pressText('ACH')],
  },
  PayPal: {
    division: KEL,
    account: 'Live USD',
    renderScreen: renderDeposit,
    page: depositPage,
    preparationCall: '*/paypal/deposits',
    paymentCall: '*/paypal/settle/*',
    route: 'PayPal alex.morgan@customer.example > Live USD',
    isDone: () => isTextShown('Deposit Confirmed'),
    // The device offers `approvePayment` only after the app has opened a provider page, and the
    // lookup itself removes that page from its list. `taps` is unused, because the approval takes
    // the place of a confirm button.
    getActions: ({ amount }, device) => [
      device.approvePayment,
      pressText('Go to PayPal'),
      fillField('Deposit Amount', () => amount),
      pressLabel('PayPal', 'Deposit Amount'),
      chooseOption('paymentMethodSelector', 'PayPal'),
      pressContinue,
    ],
  },
  withdrawal: {
    division: KEL,
    account: 'Live USD',
    renderScreen: (screenProps) => <Withdrawal {...screenProps} onCardScan={noop} />,
    page: { path: '/funding/withdraw/:accountId?', page: <HubWithdrawal /> },
    paymentCall: '*/bank/withdrawals',
    route: 'Live USD > Harbour Trust#****0005#USD',
    isDone: () => isTextShown('Withdrawal Confirmed'),
    // A selector whose option is not on the screen yet is opened first, and a later lookup picks
    // the option. Once its header shows the option, it offers no action, which lets the list reach
    // CONTINUE.
    getActions: ({ amount, taps }) => [
      pressText('CONFIRM', taps),
      fillField('withdrawAmountInput', () => amount),
      chooseOption('paymentMethodSelector', 'International Bank Transfer'),
      chooseOption('bankAccountSelector', '****0005'),
      pressContinue,
    ],
  },
  transfer: {
    division: KEL,
    account: 'Live USD',
    renderScreen: (screenProps) => <Transfer {...screenProps} />,
    page: { path: '/funding/transfer/:accountId?', page: <HubTransfer /> },
    preparationCall: '*/transfer-quotes',
    paymentCall: '*/subaccount-transfer',
    route: 'Live USD > Live EUR',
    isDone: () => isTextShown('Transfer Confirmed'),
    // CONFIRM must stay last, because it would be pressed as soon as it is shown, even with an
    // empty form. Index 1 is the second account selector, the destination.
    getActions: ({ amount, taps }) => [
      chooseOption('accountSelector', 'Live EUR', 1),
      fillField('transferAmountInput', () => amount),
      pressText('CONFIRM', taps),
    ],
  },
  cancellation: {
    division: KEL,
    account: 'Live USD',
    page: { path: '/funding/funding-history/:accountId?', page: <HubFundingHistory /> },
    paymentCall: '*/account-transfers/cancel/*',
    route: 'Live USD > Harbour Trust#****0005#USD',
    // The withdrawal uses the intent's amount, by which its history row and its transfer are found
    // later.
    prepare: ({ amount }, device) => device.withdrawOnOtherDevice(amount),
    // Looks only in the row with this amount, so another canceled payment doesn't count. A missing
    // row gives an empty area, not the whole screen.
    isDone: ({ amount }) => isTextShown('CANCELED', getHistoryRow(amount)),
    getActions: ({ amount, taps }) => [pressText('Cancel', taps, () => getHistoryRow(amount))],
  },
  'Polish transfer': {
    division: KT,
    account: 'PL/1001',
    renderScreen: (screenProps) => <ZelmoMobileTransfer {...screenProps} />,
    page: {
      path: '/funding/transfer/:accountId?',
      page: (
        <UserProvider isFromZelmo>
          <ZelmoHubTransfer initialAccountId="PL/1001" />
        </UserProvider>
      ),
    },
    paymentCall: '*/zelmo/accounts/transfer',
    route: 'PL/1001 > PL/1002',
    isDone: () => isTextShown('Transfer Confirmed'),
    // The code is passed as a function, so it is read when the field is filled, not when this list
    // is built.
    getActions: ({ amount, taps }, device) => [
      fillField('Code from the text message', device.getNewestSmsCode),
      pressText('CONFIRM AND CONTINUE', taps),
      chooseOption('accountSelector', 'PL/1002', 1),
      fillField('Amount', () => amount),
      pressText('SEND'),
    ],
  },
};

/**
 * Keeps all payments of a scenario in the division for which the device is set up. For example, 14
 * gives only 'Polish transfer'.
 */
export const getPaymentFlowNames = (division: number) =>
  (Object.keys(paymentFlows) as PaymentFlowName[]).filter((name) => paymentFlows[name].division === division);
