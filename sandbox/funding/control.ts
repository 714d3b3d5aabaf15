import * as v from 'valibot';
import { brokerOf } from '../broker/broker';
import { checked } from '../world/checked';
import type { World } from '../world/world';
import { bankAccountsOf, partyOf } from './bank/accounts';
import { linkOf } from './bank/link';
import { cardProfilesOf } from './cardProfiles';
import { setDepositLimit } from './deposits';
import { ledgerOf } from './ledger';
import type { CardMethod } from './methods';
import { layOver, overlayOf } from './overlay';
import { accountParty, type Party } from './parties';
import { savedCardsOf } from './savedCards';
import { confirmationsOf } from './zelmo/confirmations';

const fields = v.record(v.string(), v.unknown());
const money = v.pipe(v.number(), v.finite(), v.minValue(0));
const id = v.pipe(v.number(), v.integer(), v.minValue(1));
const bankStatus = v.picklist(['e_verified', 'confirmed', 'unconfirmed', 'disabled']);
const cardStatus = v.picklist(['confirmed', 'unconfirmed', 'disabled']);
const answers = v.strictObject({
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
  limit: v.optional(v.strictObject({ amount: v.optional(money), allowance: v.optional(money) })),
  expiredLogins: v.optional(v.array(id)),
  accounts: v.optional(v.record(v.string(), fields)),
  bankAccounts: v.optional(v.array(v.looseObject({ account_id: id, status: v.optional(bankStatus) }))),
  cardProfiles: v.optional(v.array(v.looseObject({ card_profile_id: id, status: v.optional(cardStatus) }))),
});
const arrival = v.strictObject({
  account: v.string(),
  amount: v.pipe(money, v.minValue(0.01)),
  method: v.string(),
});
const review = v.union([
  v.strictObject({ bankAccount: id, status: bankStatus }),
  v.strictObject({ cardProfile: id, status: cardStatus }),
]);
const ending = v.strictObject({
  reference: v.string(),
  status: v.picklist(['completed', 'declined', 'canceled', 'returned']),
});

function payerOf(world: World, currency: string): Party {
  const bank = bankAccountsOf(world)
    .list()
    .find((account) => account.currency === currency);
  return bank ? partyOf(bank) : { discriminator: 'bank', name: `Another bank##${currency}` };
}

/** What /control moves and shows of funding. */
export const fundingControl = (world: World) => ({
  /**
   * Lays fields over the answers until the scene ends; accounts are named by their `account_id`. Bank accounts and
   * card profiles take the place of all that there are; what a record leaves out is as usual.
   */
  funding: (change: v.InferInput<typeof answers>) => {
    const { bankAccounts, cardProfiles, cards = {}, limit, expiredLogins, ...over } = checked(answers, change);
    if (bankAccounts) bankAccountsOf(world).replace(bankAccounts);
    if (cardProfiles) cardProfilesOf(world).replace(cardProfiles);
    for (const [method, records] of Object.entries(cards)) savedCardsOf(world).replace(method as CardMethod, records);
    if (limit) setDepositLimit(world, limit);
    if (expiredLogins) linkOf(world).expired = new Set(expiredLogins);
    const overlay = overlayOf(world);
    return Object.assign(overlay, layOver(overlay, over));
  },
  /** Plays the agent who looks at a statement or at the pictures of a card. */
  reviews: (change: v.InferInput<typeof review>) => {
    const next = checked(review, change);
    if ('bankAccount' in next) bankAccountsOf(world).get(String(next.bankAccount)).status = next.status;
    else cardProfilesOf(world).get(next.cardProfile).status = next.status;
    return next;
  },
  /** The ledger, the newest first. */
  transfers: () => ledgerOf(world).list(),
  /** Ends a transfer that is under way. */
  moveTransfer: (change: v.InferInput<typeof ending>) => {
    const { reference, status } = checked(ending, change);
    return ledgerOf(world).end(reference, status);
  },
  /** Plays the arrival of money that was paid elsewhere. */
  receive: (change: v.InferInput<typeof arrival>) => {
    const { account: number, amount, method } = checked(arrival, change);
    const { account } = brokerOf(world).booksOf(number);
    return ledgerOf(world).open({
      type: 'deposit',
      method,
      from: payerOf(world, account.currency),
      to: accountParty(account),
      amount,
      currency: account.currency,
    });
  },
  /** The text messages that the customer has got, the newest first. */
  sms: () => confirmationsOf(world).list(),
});
