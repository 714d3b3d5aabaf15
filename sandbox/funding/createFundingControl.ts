import * as v from 'valibot';
import { getBroker } from '../broker/broker';
import { validateInput } from '../world/validateInput';
import type { World } from '../world/world';
import { createBankAccountParty, getBankAccounts } from './bank/accounts';
import { getBankLinkState } from './bank/bankLink';
import { getCardProfiles } from './cardProfiles';
import { setDepositLimit } from './deposits';
import { getLedger } from './ledger';
import type { CardMethod } from './methods';
import { getFundingOverrides, mergeDeep } from './fundingOverrides';
import { createAccountParty, type TransferParty } from './transferParties';
import { getSavedCards } from './savedCards';
import { getSmsConfirmations } from './zelmo/smsConfirmations';

const fields = v.record(v.string(), v.unknown());
const amountSchema = v.pipe(v.number(), v.finite(), v.minValue(0));
const id = v.pipe(v.number(), v.integer(), v.minValue(1));
const bankStatusSchema = v.picklist(['e_verified', 'confirmed', 'unconfirmed', 'disabled']);
const cardStatusSchema = v.picklist(['confirmed', 'unconfirmed', 'disabled']);
const responseOverridesSchema = v.strictObject({
  user: v.optional(fields),
  config: v.optional(fields),
  experiments: v.optional(fields),
  messages: v.optional(fields),
  methods: v.optional(fields),
  withdrawalMethods: v.optional(fields),
  fees: v.optional(fields),
  cards: v.optional(
    v.record(v.picklist(['braintree', 'spreedly', 'card_refund', 'nuvei']), v.array(v.looseObject({ account_id: id }))),
  ),
  limit: v.optional(v.strictObject({ amount: v.optional(amountSchema), allowance: v.optional(amountSchema) })),
  expiredLogins: v.optional(v.array(id)),
  accounts: v.optional(v.record(v.string(), fields)),
  bankAccounts: v.optional(v.array(v.looseObject({ account_id: id, status: v.optional(bankStatusSchema) }))),
  cardProfiles: v.optional(v.array(v.looseObject({ card_profile_id: id, status: v.optional(cardStatusSchema) }))),
});
const incomingPaymentSchema = v.strictObject({
  account: v.string(),
  amount: v.pipe(amountSchema, v.minValue(0.01)),
  method: v.string(),
});
const reviewSchema = v.union([
  v.strictObject({ bankAccount: id, status: bankStatusSchema }),
  v.strictObject({ cardProfile: id, status: cardStatusSchema }),
]);
const transferEndSchema = v.strictObject({
  reference: v.string(),
  status: v.picklist(['completed', 'declined', 'canceled', 'returned']),
});

function getPayer(world: World, currency: string): TransferParty {
  const bank = getBankAccounts(world)
    .list()
    .find((account) => account.currency === currency);
  return bank ? createBankAccountParty(bank) : { discriminator: 'bank', name: `Another bank##${currency}` };
}

export const createFundingControl = (world: World) => ({
  /**
   * Overrides response fields until the scene ends. `accounts` is keyed by `account_id`. `bankAccounts` and
   * `cardProfiles` replace all existing records, with default values for omitted fields.
   */
  funding: (change: v.InferInput<typeof responseOverridesSchema>) => {
    const {
      bankAccounts,
      cardProfiles,
      cards = {},
      limit,
      expiredLogins,
      ...overrides
    } = validateInput(responseOverridesSchema, change);
    if (bankAccounts) getBankAccounts(world).replace(bankAccounts);
    if (cardProfiles) getCardProfiles(world).replace(cardProfiles);
    for (const [method, records] of Object.entries(cards)) getSavedCards(world).replace(method as CardMethod, records);
    if (limit) setDepositLimit(world, limit);
    if (expiredLogins) getBankLinkState(world).expiredAccountIds = new Set(expiredLogins);
    const overlay = getFundingOverrides(world);
    return Object.assign(overlay, mergeDeep(overlay, overrides));
  },
  /** Simulates an agent's review of a bank statement or a card scan. */
  reviews: (change: v.InferInput<typeof reviewSchema>) => {
    const next = validateInput(reviewSchema, change);
    if ('bankAccount' in next) getBankAccounts(world).get(String(next.bankAccount)).status = next.status;
    else getCardProfiles(world).get(next.cardProfile).status = next.status;
    return next;
  },
  /** Returns all transfers, newest first. */
  transfers: () => getLedger(world).list(),
  moveTransfer: (change: v.InferInput<typeof transferEndSchema>) => {
    const { reference, status } = validateInput(transferEndSchema, change);
    return getLedger(world).endTransfer(reference, status);
  },
  /** Simulates an incoming payment that was made outside the app. */
  receive: (change: v.InferInput<typeof incomingPaymentSchema>) => {
    const { account: number, amount, method } = validateInput(incomingPaymentSchema, change);
    const { account } = getBroker(world).getBooks(number);
    return getLedger(world).startTransfer({
      type: 'deposit',
      method,
      from: getPayer(world, account.currency),
      to: createAccountParty(account),
      amount,
      currency: account.currency,
    });
  },
  /** Returns the text messages sent to the customer, newest first. */
  sms: () => getSmsConfirmations(world).list(),
});
