/*
 * Describes how a customer moves money: which screen to open in the app and in the portal, which
 * calls belong to it, and how to tell that it is done. `habits` turns a wish into steps, of which
 * the customer does the first that is possible; no progress is kept here, since the screen itself
 * tells how far he has come. `flowsOf` picks the flows by division. A flow without `draw` exists
 * only in the portal.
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
import { choose, type Habit, press, pressNamed, rowOf, sees, type } from './habits';
import { type Phone } from './openPhone';
import { type Wish } from './weather';

type Screen = FundingBootstrapProps & { onClose: () => void };

type Flow = {
  /**
   * A flow belongs to exactly one division, by which `flowsOf` finds it.
   */
  division: number;
  /** The account for which the screen is opened. */
  account: string;
  /** In the app. */
  draw?: (screen: Screen) => ReactElement;
  /** In the portal. */
  page: PageRoute;
  /** The call that moves the money. */
  pays: string;
  /** Another one on the way there. */
  prepares?: string;
  /** From where to where the money goes, in the words of the history. */
  way: string;
  /** Whether the screen says that it is done. */
  isDone: (wish: Wish) => boolean;
  /** What has to be there before. */
  prepare?: (wish: Wish, phone: Phone) => Promise<unknown>;
  /** The last step first: the customer does the first thing that he can. */
  habits: (wish: Wish, phone: Phone) => readonly Habit[];
};

const [KC, KEL, KT] = [1, 4, 14];
const nothing = () => undefined;
/**
 * `Deposit` takes its closing handler under another name, so `onClose` is picked out and not
 * spread with the rest.
 */
const deposit = ({ onClose, ...screen }: Screen) => (
  <Deposit {...screen} onNavbarClose={onClose} onCardScan={nothing} onRedirectToCardPayment={nothing} />
);
/**
 * Shared by several flows, so in the portal it is their habits that tell them apart, not the page.
 */
const depositPage = { path: '/funding/deposit/:accountId?', page: <HubDeposit /> };

const proceed = press('CONTINUE');
/**
 * `CONFIRM` is looked for first, then the amount field, then `CONTINUE`, the reverse of the order
 * in which they are needed. `taps` goes to `CONFIRM` alone, so repeated taps fall on the button
 * that confirms the payment and not on the way there.
 */
const payIn = ({ amount, taps }: Wish) => [press('CONFIRM', taps), type('Deposit Amount', () => amount), proceed];

export type FlowName =
  | 'virtual funds'
  | 'ACH'
  | 'PayPal'
  | 'withdrawal'
  | 'transfer'
  | 'cancellation'
  | 'Polish transfer';

/**
 * The type demands an entry for each `FlowName`, so a new name doesn't compile without its flow.
 */
export const flows: Readonly<Record<FlowName, Flow>> = {
  'virtual funds': {
    division: KEL,
    account: 'Practice USD',
    draw: deposit,
    page: depositPage,
    pays: '*/game/deposit',
    way: 'Virtual funds > Practice USD',
    // Looks for the text alone and not for the wish's amount, so the confirmation of an earlier
    // deposit has to be gone by then.
    isDone: () => sees('Deposit Confirmed'),
    habits: payIn,
  },
  ACH: {
    division: KC,
    account: 'Live USD',
    draw: deposit,
    page: depositPage,
    pays: '*/payflow-ach/deposit',
    way: 'Prairie Credit Union#****0008#USD > Live USD',
    isDone: () => sees('ACH Authorized'),
    // The portal has the methods beside the payment, and none is chosen yet.
    habits: (wish) => [...payIn(wish), press('DEPOSIT'), press('ACH')],
  },
  PayPal: {
    division: KEL,
    account: 'Live USD',
    draw: deposit,
    page: depositPage,
    prepares: '*/paypal/deposits',
    pays: '*/paypal/settle/*',
    way: 'PayPal alex.morgan@customer.example > Live USD',
    isDone: () => sees('Deposit Confirmed'),
    // The approval stands first, so whenever it can be given it goes before another press of the
    // button. `taps` plays no part in this flow.
    habits: ({ amount }, phone) => [
      phone.approvePayment,
      press('Go to PayPal'),
      type('Deposit Amount', () => amount),
      pressNamed('PayPal', 'Deposit Amount'),
      choose('paymentMethodSelector', 'PayPal'),
      proceed,
    ],
  },
  withdrawal: {
    division: KEL,
    account: 'Live USD',
    draw: (screen) => <Withdrawal {...screen} onCardScan={nothing} />,
    page: { path: '/funding/withdraw/:accountId?', page: <HubWithdrawal /> },
    pays: '*/bank/withdrawals',
    way: 'Live USD > Harbour Trust#****0005#USD',
    isDone: () => sees('Withdrawal Confirmed'),
    // The method and the bank account are chosen before the amount is typed, and so stand after it
    // in the list.
    habits: ({ amount, taps }) => [
      press('CONFIRM', taps),
      type('withdrawAmountInput', () => amount),
      choose('paymentMethodSelector', 'International Bank Transfer'),
      choose('bankAccountSelector', '****0005'),
      proceed,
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
    isDone: () => sees('Transfer Confirmed'),
    // Here the choice of the account comes first in the list: as long as it can be made, it goes
    // before the amount and `CONFIRM`.
    habits: ({ amount, taps }) => [
      choose('accountSelector', 'Live EUR', 1),
      type('transferAmountInput', () => amount),
      press('CONFIRM', taps),
    ],
  },
  cancellation: {
    division: KEL,
    account: 'Live USD',
    page: { path: '/funding/funding-history/:accountId?', page: <HubFundingHistory /> },
    pays: '*/account-transfers/cancel/*',
    way: 'Live USD > Harbour Trust#****0005#USD',
    // There must be a withdrawal to cancel, so one of the wish's amount is made first, outside of
    // this screen.
    prepare: ({ amount }, phone) => phone.withdrawElsewhere(amount),
    // The word counts only within the row of this wish, since other rows may show canceled
    // payments as well.
    isDone: ({ amount }) => sees('CANCELED', rowOf(amount)),
    // The row is found by its amount, so the amounts in one history have to differ. The row is
    // looked up by a function, when the press happens and not when the list of habits is made.
    habits: ({ amount, taps }) => [press('Cancel', taps, () => rowOf(amount))],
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
    isDone: () => sees('Transfer Confirmed'),
    // The code is handed over as a function and so read when it is typed; it doesn't have to exist
    // yet when the habits are made. It stands before the confirming button, so a code that can be
    // typed goes first.
    habits: ({ amount, taps }, phone) => [
      type('Code from the text message', phone.newestCode),
      press('CONFIRM AND CONTINUE', taps),
      choose('accountSelector', 'PL/1002', 1),
      type('Amount', () => amount),
      press('SEND'),
    ],
  },
};

/**
 * Keeps the order in which `flows` declares them: division 1 gives only `ACH`, 14 only `Polish
 * transfer`, and 4 the other five. A division without flows gives an empty array.
 */
export const flowsOf = (division: number) =>
  (Object.keys(flows) as FlowName[]).filter((name) => flows[name].division === division);
