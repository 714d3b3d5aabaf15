import type { FastifyRequest } from 'fastify';
import { roundMoney } from '../../broker/money';
import type { Place, World } from '../../world/world';
import { cardProfilesOf } from '../cardProfiles';
import { configOf } from '../customer';
import { checkDeposit } from '../deposits';
import { ledgerOf } from '../ledger';
import { monthlyCardLimit } from '../methods';
import { cardParty, type Party } from '../parties';
import { FundingRefusal } from '../refusals';
import { savedCardsOf } from '../savedCards';
import { type Card, type CardToken, keep, type Processor, processorOf } from './processor';

/** What may still be paid in by the processor this month, in whatever currency. What was paid before the scene doesn't count. */
export function remainingFor(world: World, processor: Processor) {
  const now = new Date(world.clock.now());
  const since = Math.max(world.scene.at, Date.UTC(now.getUTCFullYear(), now.getUTCMonth()));
  const paid = ledgerOf(world)
    .list('LIVE')
    .filter(({ method, status, transaction_type }) => {
      return method === processor && status === 'completed' && transaction_type === 'deposit';
    })
    .filter(({ transaction_date_time }) => Date.parse(transaction_date_time) >= since)
    .reduce((sum, { amount }) => sum + Number(amount), 0);
  return Math.max(0, roundMoney(monthlyCardLimit - paid, 'USD'));
}

const partyOf = (processor: Processor, { brand, lastFour }: Card): Party =>
  cardParty({ brand, lastFour, discriminator: processor === 'nuvei' ? 'credit_card' : processor });

/** A card that has paid is offered again, and takes money back. */
export function paidByCard(world: World, reference: string, processor: Processor, card: Card) {
  const { amount, amount_currency: currency } = ledgerOf(world).find(reference);
  savedCardsOf(world).paidWith(processor, { ...card, currency }, Number(amount));
}

function checkProfile(world: World, { firstSix, lastFour }: Card) {
  const { isCardProfilesEnabled } = (configOf(world).paymentMethods?.creditCard ?? {}) as {
    isCardProfilesEnabled?: boolean;
  };
  const isShown = cardProfilesOf(world).list.some(
    ({ status, first_six_digits, last_four_digits }) =>
      status === 'confirmed' && first_six_digits === firstSix && last_four_digits === lastFour,
  );
  if (isCardProfilesEnabled && !isShown) throw new FundingRefusal(1301);
}

/** A deposit by card, checked as all are, and against what may be paid by card. */
function checkCardDeposit(world: World, request: FastifyRequest, processor: Processor) {
  const deposit = checkDeposit(world, request, processor);
  if (deposit.amount > remainingFor(world, processor)) throw new FundingRefusal(2805);
  return deposit;
}

type Deposit = ReturnType<typeof checkCardDeposit>;

function takeToken(world: World, token: unknown, amount: unknown): CardToken {
  const { tokens } = processorOf(world);
  const kept = typeof token === 'string' ? tokens.get(token) : undefined;
  if (!kept || (kept.securedFor !== undefined && Number(kept.securedFor) !== Number(amount)))
    throw new FundingRefusal(2800);
  // The customer can show the card, and then pay with it.
  checkProfile(world, kept.card);
  tokens.delete(token as string);
  return kept;
}

/** Books a card's deposit at once. A declined one stands in the ledger and books nothing. */
function book(world: World, deposit: Deposit, processor: Processor, { card, verdict }: CardToken) {
  const from = partyOf(processor, card);
  if (verdict === 'decline') {
    deposit.open({ from, status: 'declined' });
    throw new FundingRefusal(1300);
  }
  const { reference } = deposit.open({ from });
  paidByCard(world, reference, processor, card);
  return reference;
}

interface Body {
  amount?: string;
  nonce?: string;
  payment_method_token?: string;
  spreedly_account_id?: string | number;
  nuvei_account_id?: string | number;
  transactionToken?: string;
  transferId?: string;
}

/** The card that the customer chose among the saved ones; nothing when he types a new one. */
function savedCard(world: World, processor: Processor, id: unknown, currency: string): Card | undefined {
  if (id === undefined || id === null) return undefined;
  const card = savedCardsOf(world).find(processor, id);
  if (card?.currency !== currency) throw new FundingRefusal(2023);
  const { card_type: brand, first_six: firstSix, card_number, expiry_date: expiry } = card;
  return { brand, firstSix, lastFour: card_number.slice(-4), expiry };
}

export function cardDepositRoutes({ app, world }: Place) {
  const bodyOf = (request: FastifyRequest) => (request.body ?? {}) as Body;
  const session = (processor: Processor) => keep(processorOf(world).sessions, { processor });

  app.get('/v1/braintree/client-token/:currency', async () => ({ token: session('braintree') }));
  app.get('/v1/spreedly/client-token', async () => ({ environmentKey: session('spreedly') }));

  const remaining: Record<string, Processor> = {
    'braintree/remaining_contribution': 'braintree',
    'spreedly/remaining_contribution': 'spreedly',
    'nuvei/remaining-contribution': 'nuvei',
  };
  for (const [path, processor] of Object.entries(remaining))
    app.get(`/v1/${path}`, async () => ({ remainingContribution: remainingFor(world, processor) }));

  app.get('/v1/nuvei/nuvei-accounts', async () => {
    const cards = savedCardsOf(world);
    return { accounts: cards.list('nuvei').map((card) => cards.tell('nuvei', card)) };
  });

  app.post('/v1/braintree/deposits', async (request) => {
    const deposit = checkCardDeposit(world, request, 'braintree');
    const { nonce, amount } = bodyOf(request);
    return { id: book(world, deposit, 'braintree', takeToken(world, nonce, amount)) };
  });

  app.post('/v1/spreedly/deposit-init', async (request) => {
    const deposit = checkCardDeposit(world, request, 'spreedly');
    const { payment_method_token, spreedly_account_id: id, amount } = bodyOf(request);
    const saved = savedCard(world, 'spreedly', id, deposit.account.currency);
    if (saved) checkProfile(world, saved);
    const token = saved ? { card: saved, verdict: 'approve' as const } : takeToken(world, payment_method_token, amount);
    if (token.verdict !== 'secure') {
      const reference = book(world, deposit, 'spreedly', token);
      return { id: reference, spreedly_3ds2: { state: 'succeeded', token: reference } };
    }
    const { reference } = deposit.open({ from: partyOf('spreedly', token.card), status: 'initial' });
    const challenge = keep(processorOf(world).challenges, { reference, card: token.card });
    const challenge_url = `http://${request.host}/api/card-processor/challenge/${encodeURIComponent(challenge)}`;
    return { id: reference, spreedly_3ds2: { state: 'pending', token: challenge, challenge_url } };
  });

  app.post('/v1/spreedly/spreedly-complete', async (request) => {
    const { transactionToken = '' } = bodyOf(request);
    const challenge = processorOf(world).challenges.get(transactionToken);
    if (!challenge) throw new FundingRefusal(2800);
    const ledger = ledgerOf(world);
    const { status, reference } = ledger.find(challenge.reference);
    if (status !== 'initial' || challenge.passed === undefined) return { status };
    const ended = ledger.end(reference, challenge.passed ? 'completed' : 'declined');
    if (challenge.passed) paidByCard(world, reference, 'spreedly', challenge.card);
    return { status: ended.status };
  });

  app.get<{ Params: { id: string } }>('/v1/spreedly/deposit-status/:id', async ({ params }) => ({
    status: ledgerOf(world).find(params.id).status,
  }));

  app.post('/v1/nuvei/deposit-init', async (request) => {
    const deposit = checkCardDeposit(world, request, 'nuvei');
    const saved = savedCard(world, 'nuvei', bodyOf(request).nuvei_account_id, deposit.account.currency);
    const from = saved ? partyOf('nuvei', saved) : { discriminator: 'credit_card', name: 'Card' };
    const { reference } = deposit.open({ from, status: 'initial' });
    if (saved) processorOf(world).chosen.set(reference, saved);
    return { transferId: reference };
  });

  app.post('/v1/nuvei/open-order', async (request) => {
    const { transferId = '' } = bodyOf(request);
    const { status, method } = ledgerOf(world).find(transferId);
    if (method !== 'nuvei' || status !== 'initial') throw new FundingRefusal(2800);
    const { sessions, chosen } = processorOf(world);
    const pays = { reference: transferId, card: chosen.get(transferId) };
    return { sessionToken: keep(sessions, { processor: 'nuvei', pays }) };
  });
}
