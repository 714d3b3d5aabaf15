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
  /** The account for which the screen is opened. */
  account: string;
  /** In the app. */
  draw?: (screen: FundingScreenProps) => ReactElement;
  /** In the portal. */
  page: PageRoute;
  /** The call that moves the money. */
  pays: string;
  /** Another one on the way there. */
  prepares?: string;
  /** From where to where the money goes, in the words of the history. */
  way: string;
  /** Whether the screen says that it is done. */
  isDone: (wish: PaymentIntent) => boolean;
  /** What has to be there before. */
  prepare?: (wish: PaymentIntent, phone: SimulatedDevice) => Promise<unknown>;
  /** The last step first: the customer does the first thing that he can. */
  habits: (wish: PaymentIntent, phone: SimulatedDevice) => readonly UserAction[];
};

const [KC, KEL, KT] = [1, 4, 14];
const noop = () => undefined;
const renderDeposit = ({ onClose, ...screen }: FundingScreenProps) => (
  <Deposit {...screen} onNavbarClose={onClose} onCardScan={noop} onRedirectToCardPayment={noop} />
);
const depositPage = { path: '/funding/deposit/:accountId?', page: <HubDeposit /> };

const pressContinue = pressText('CONTINUE');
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
    draw: renderDeposit,
    page: depositPage,
    pays: '*/game/deposit',
    way: 'Virtual funds > Practice USD',
    isDone: () => isTextShown('Deposit Confirmed'),
    habits: getDepositActions,
  },
  ACH: {
    division: KC,
    account: 'Live USD',
    draw: renderDeposit,
    page: depositPage,
    pays: '*/payflow-ach/deposit',
    way: 'Prairie Credit Union#****0008#USD > Live USD',
    isDone: () => isTextShown('ACH Authorized'),
    // The portal has the methods beside the payment, and none is chosen yet.
    habits: (wish) => [...getDepositActions(wish), pressText('DEPOSIT'), pressText('ACH')],
  },
  PayPal: {
    division: KEL,
    account: 'Live USD',
    draw: renderDeposit,
    page: depositPage,
    prepares: '*/paypal/deposits',
    pays: '*/paypal/settle/*',
    way: 'PayPal alex.morgan@customer.example > Live USD',
    isDone: () => isTextShown('Deposit Confirmed'),
    habits: ({ amount }, phone) => [
      phone.approvePayment,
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
    draw: (screen) => <Withdrawal {...screen} onCardScan={noop} />,
    page: { path: '/funding/withdraw/:accountId?', page: <HubWithdrawal /> },
    pays: '*/bank/withdrawals',
    way: 'Live USD > Harbour Trust#****0005#USD',
    isDone: () => isTextShown('Withdrawal Confirmed'),
    habits: ({ amount, taps }) => [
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
    draw: (screen) => <Transfer {...screen} />,
    page: { path: '/funding/transfer/:accountId?', page: <HubTransfer /> },
    prepares: '*/transfer-quotes',
    pays: '*/subaccount-transfer',
    way: 'Live USD > Live EUR',
    isDone: () => isTextShown('Transfer Confirmed'),
    habits: ({ amount, taps }) => [
      chooseOption('accountSelector', 'Live EUR', 1),
      fillField('transferAmountInput', () => amount),
      pressText('CONFIRM', taps),
    ],
  },
  cancellation: {
    division: KEL,
    account: 'Live USD',
    page: { path: '/funding/funding-history/:accountId?', page: <HubFundingHistory /> },
    pays: '*/account-transfers/cancel/*',
    way: 'Live USD > Harbour Trust#****0005#USD',
    prepare: ({ amount }, phone) => phone.withdrawElsewhere(amount),
    isDone: ({ amount }) => isTextShown('CANCELED', getHistoryRow(amount)),
    habits: ({ amount, taps }) => [pressText('Cancel', taps, () => getHistoryRow(amount))],
  },
  'Polish transfer': {
    division: KT,
    account: 'PL/1001',
    draw: (screen) => <ZelmoMobileTransfer {...screen} />,
    page: {
      path: '/funding/transfer/:accountId?',
      page: (
        <UserProvider isFromZelmo>
          <ZelmoHubTransfer initialAccountId="PL/1001" />
        </UserProvider>
      ),
    },
    pays: '*/zelmo/accounts/transfer',
    way: 'PL/1001 > PL/1002',
    isDone: () => isTextShown('Transfer Confirmed'),
    habits: ({ amount, taps }, phone) => [
      fillField('Code from the text message', phone.newestCode),
      pressText('CONFIRM AND CONTINUE', taps),
      chooseOption('accountSelector', 'PL/1002', 1),
      fillField('Amount', () => amount),
      pressText('SEND'),
    ],
  },
};

export const getFlowsOfDivision = (division: number) =>
  (Object.keys(paymentFlows) as PaymentFlowName[]).filter((name) => paymentFlows[name].division === division);
