/*
 * Runs sequences of actions through the deposit reducer and compares the outcome with the initial
 * state. Most cases list only the fields that differ, so they also prove that every other field in
 * the state is unchanged or has been restored. The remaining tests cover the reset, action types
 * that the reducer doesn't know, and the question of when a deposit counts as complete.
 */
import { AchStep } from './achPayment';
import { CreditCardStep } from './creditCardPayment';
import { type DepositAction, type DepositState, initialState, isCompleteStateDeposit, reducer } from './depositState';
import { GameStep, NuveiStep, PaypalStep } from './otherPayments';
import { SpreedlyStep } from './spreedlyPayment';

/**
 * Incomplete objects are enough, because the expected results contain the same references.
 */
const account = { account_id: 501, name: 'Practice USD' } as never;
const method = { method: 'wire', label: 'Bank Transfer' } as never;
const bankAccount = { account_id: 9 } as never;

const applyActions = (actions: readonly DepositAction[], from: DepositState = initialState) =>
  actions.reduce(reducer, from);

/** Returns the changes since the initial state, by slice. */
const getChanges = (state: DepositState) =>
  Object.fromEntries(
    Object.entries(state).flatMap(([slice, fields]) => {
      const initial: Record<string, unknown> = initialState[slice as keyof DepositState];
      // Compares by reference, so a copied list or object counts as a change even if its content
      // is equal. A reset therefore has to bring back the original values, such as the empty
      // `cardProfiles` list. Slices without changes are left out, so `{}` means that nothing
      // differs from the initial state.
      const changed = Object.entries(fields).filter(([name, value]) => initial[name] !== value);
      return changed.length ? [[slice, Object.fromEntries(changed)]] : [];
    }),
  );

/**
 * The order matters. Selecting an account clears the method and the bank account, and selecting a
 * method clears the bank account, so any other order of these three would lose a selection.
 */
const selectionActions: DepositAction[] = [
  { type: 'SET_SELECTED_ACCOUNT', payload: account },
  { type: 'SET_SELECTED_PAYMENT', payload: method },
  { type: 'SET_SELECTED_BANK_ACCOUNT', payload: bankAccount },
  { type: 'GO_TO_PAYMENT', payload: true },
];
/**
 * Stores a card before the verification begins, so the cases can show whether going back keeps or
 * clears it.
 */
const newCardActions: DepositAction[] = [
  { type: 'SPREEDLY_SET_CARD_DETAILS', payload: { token: 'one' } },
  { type: 'SPREEDLY_SHOW_VERIFY_CARD' },
];
const depositSelection = { selectedAccount: account, selectedPaymentMethod: method, selectedBankAccount: bankAccount };

// Several cases differ in just one condition. Going back from the card verification leads to the
// card details with an amount of 50, but restores the initial state without one.
// `SPREEDLY_MOBILE_BACK` to the first step clears the new card during the verification, but keeps
// it if `SPREEDLY_SHOW_INIT` has already led there. Going back from the first step of a payment
// also resets PayPal's step and the bank account confirmation, which is why neither is in the
// expected changes.
test.each<[string, DepositAction[], object]>([
  [
    'an account is selected',
    [...selectionActions, { type: 'SET_SELECTED_ACCOUNT', payload: account }],
    { depositDetails: { selectedAccount: account, achAdvance: true, depositFlowStep: 'PAYMENT' } },
  ],
  [
    'the user goes back from the first step of a payment',
    [
      ...selectionActions,
      { type: 'CONFIRM_SELECTED_BANK_ACCOUNT', payload: true },
      { type: 'PAYPAL_GO_TO_PROCESSING' },
      { type: 'GO_BACK' },
    ],
    { depositDetails: { ...depositSelection, achAdvance: true } },
  ],
  [
    'the user goes back while an ACH confirmation and card details are open',
    [{ type: 'CC_SHOW_CARD_DETAILS' }, { type: 'ACH_SHOW_CONFIRM_DEPOSIT' }, { type: 'GO_BACK' }],
    {
      creditCardPayment: { currentStep: CreditCardStep.CARD_DETAILS },
      achPayment: { currentStep: AchStep.DEPOSIT_AMOUNT },
    },
  ],
  [
    'the user goes back from the card verification after entering an amount',
    [{ type: 'CC_SET_AMOUNT', payload: 50 }, { type: 'CC_SHOW_VERIFY_CARD' }, { type: 'GO_BACK' }],
    { creditCardPayment: { amount: 50, currentStep: CreditCardStep.CARD_DETAILS } },
  ],
  [
    'the user goes back from the card verification before entering an amount',
    [{ type: 'CC_SHOW_VERIFY_CARD' }, { type: 'GO_BACK' }],
    {},
  ],
  [
    'the user goes back from a Spreedly confirmation with a new card',
    [
      { type: 'SPREEDLY_SET_CARD_HOLDER_NAME', payload: { cardHolderName: 'Alex Morgan', valid: true } },
      { type: 'SPREEDLY_SHOW_CONFIRM_DEPOSIT_WITH_NEW_CARD' },
      { type: 'GO_BACK' },
    ],
    {},
  ],
  [
    'the user goes back from the verification of a new card and the app repeats the step',
    [...newCardActions, { type: 'SPREEDLY_SHOW_INIT' }, { type: 'SPREEDLY_MOBILE_BACK', payload: SpreedlyStep.INIT }],
    { spreedlyPayment: { cardDetails: { token: 'one' } } },
  ],
  [
    'the app goes back to the beginning during the verification of a new card',
    [...newCardActions, { type: 'SPREEDLY_MOBILE_BACK', payload: SpreedlyStep.INIT }],
    {},
  ],
  [
    'the payments are reset',
    [...selectionActions, { type: 'NUVEI_SHOW_CONFIRM_DEPOSIT' }, { type: 'RESET_PAYMENT_METHOD_STATE' }],
    { depositDetails: { ...depositSelection, achAdvance: true, depositFlowStep: 'PAYMENT' } },
  ],
  [
    'the user enters the details of a new card one by one',
    [
      { type: 'SPREEDLY_SET_CARD_HOLDER_NAME', payload: { cardHolderName: 'Alex Morgan', valid: true } },
      { type: 'SPREEDLY_SET_CARD_EXPIRATION_DATE', payload: { date: '12/30', valid: true } },
    ],
    {
      spreedlyPayment: {
        cardDetails: {
          cardHolderName: 'Alex Morgan',
          validCardHolderName: true,
          expirationDate: '12/30',
          validExpirationDate: true,
        },
      },
    },
  ],
  [
    'the verification begins after a scan of another card',
    [{ type: 'CARD_SCAN_COMPLETED', payload: { status: 'confirmed' } as never }, { type: 'SPREEDLY_SHOW_VERIFY_CARD' }],
    { spreedlyPayment: { currentStep: SpreedlyStep.VERIFY } },
  ],
  [
    'the division has no card profiles',
    [
      {
        type: 'CC_SET_CARD_PROFILES',
        payload: { cardProfiles: [], hasConfirmedCard: false, isCardProfilesEnabled: false },
      },
    ],
    { creditCardPayment: { cardProfiles: null, currentStep: CreditCardStep.DEPOSIT_AMOUNT } },
  ],
])('updates the step and the details of a deposit when %s', (_, actions, expected) => {
  expect(getChanges(applyActions(actions))).toEqual(expected);
});

test('restores the initial state when a deposit is reset', () => {
  const state = applyActions(selectionActions);
  // Plain objects inherit a `toString` function, so a lookup that doesn't check for own keys would
  // take it for a reducer. An unknown action has to return the same state object.
  expect(reducer(state, { type: 'toString' } as never)).toBe(state);
  expect(reducer(state, { type: 'RESET' })).toBe(initialState);
});

test('treats a deposit as complete on its last page, except for virtual funds', () => {
  // Reaches the last steps without selecting a payment method, so the step in a payment's slice is
  // enough to make the deposit complete.
  const ends: DepositAction[] = [
    { type: 'CC_SHOW_COMPLETE_DEPOSIT' },
    { type: 'ACH_SHOW_COMPLETE_DEPOSIT', payload: { remainingCreditAfterDeposit: 0, createdAt: '' } },
    { type: 'SPREEDLY_MOBILE_BACK', payload: SpreedlyStep.COMPLETE },
    { type: 'PAYPAL_SHOW_COMPLETE_DEPOSIT' },
    { type: 'NUVEI_MOBILE_BACK', payload: NuveiStep.COMPLETE },
  ];
  expect(ends.map((end) => isCompleteStateDeposit(applyActions([end])))).toEqual(ends.map(() => true));
  const virtual = applyActions([{ type: 'GAME_OMPLETE_DEPOSIT' }]);
  // Checks the step as well, because the second value would also be false if the action hadn't
  // reached the last step. The deposit isn't complete there because `credit_adjustment` sets
  // `keepsSelectionAtLastStep`.
  expect([virtual.gamePayment.currentStep, isCompleteStateDeposit(virtual)]).toEqual([GameStep.COMPLETE, false]);
  // A bank transfer has no steps of its own. With the same selection, it is incomplete at first
  // and becomes complete through the confirmation of the bank account.
  expect(isCompleteStateDeposit(applyActions(selectionActions))).toBe(false);
  expect(
    isCompleteStateDeposit(
      applyActions([{ type: 'CONFIRM_SELECTED_BANK_ACCOUNT', payload: true }], applyActions(selectionActions)),
    ),
  ).toBe(true);
  expect(applyActions([]).paypalPayment.currentStep).toBe(PaypalStep.DEPOSIT_AMOUNT);
});
