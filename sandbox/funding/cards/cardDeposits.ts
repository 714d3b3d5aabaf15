import type { FastifyRequest } from 'fastify';
import { roundMoney } from '../../broker/money';
import type { RouteContext, World } from '../../world/world';
import { getCardProfiles } from '../cardProfiles';
import { getFundingConfig } from '../fundingCustomer';
import { checkDeposit } from '../deposits';
import { getLedger } from '../ledger';
import { monthlyCardLimit } from '../methods';
import { createCardParty, type TransferParty } from '../transferParties';
import { FundingApiError } from '../fundingApiError';
import { getSavedCards } from '../savedCards';
import {
  type CardProcessor,
  type CardToken,
  getCardProcessorState,
  type PaymentCard,
  storeUnderNewSecret,
} from './cardProcessorState';

/**
 * Returns the processor's remaining deposit limit for this month. Amounts are added up without currency conversion.
 * Deposits made before the scene started don't count.
 */
export function getRemainingMonthlyLimit(world: World, processor: CardProcessor) {
  const now = new Date(world.clock.now());
  const since = Math.max(world.scene.at, Date.UTC(now.getUTCFullYear(), now.getUTCMonth()));
  const paidAmount = getLedger(world)
    .list('LIVE')
    .filter(({ method, status, transaction_type }) => {
      return method === processor && status === 'completed' && transaction_type === 'deposit';
    })
    .filter(({ transaction_date_time }) => Date.parse(transaction_date_time) >= since)
    .reduce((sum, { amount }) => sum + Number(amount), 0);
  return Math.max(0, roundMoney(monthlyCardLimit - paidAmount, 'USD'));
}

const createProcessorCardParty = (processor: CardProcessor, { brand, lastFour }: PaymentCard): TransferParty =>
  createCardParty({ brand, lastFour, discriminator: processor === 'nuvei' ? 'credit_card' : processor });

/** Saves a card after a payment, so that it can be reused and can receive withdrawals. */
export function savePaidCard(world: World, reference: string, processor: CardProcessor, card: PaymentCard) {
  const { amount, amount_currency: currency } = getLedger(world).find(reference);
  getSavedCards(world).recordPayment(processor, { ...card, currency }, Number(amount));
}

function checkCardProfile(world: World, { firstSix, lastFour }: PaymentCard) {
  const { isCardProfilesEnabled } = (getFundingConfig(world).paymentMethods?.creditCard ?? {}) as {
    isCardProfilesEnabled?: boolean;
  };
  const isShown = getCardProfiles(world).list.some(
    ({ status, first_six_digits, last_four_digits }) =>
      status === 'confirmed' && first_six_digits === firstSix && last_four_digits === lastFour,
  );
  if (isCardProfilesEnabled && !isShown) throw new FundingApiError(1301);
}

/** Runs the checks that apply to all deposits, and also checks the card processor's monthly limit. */
function checkCardDeposit(world: World, request: FastifyRequest, processor: CardProcessor) {
  const deposit = checkDeposit(world, request, processor);
  if (deposit.amount > getRemainingMonthlyLimit(world, processor)) throw new FundingApiError(2805);
  return deposit;
}

type Deposit = ReturnType<typeof checkCardDeposit>;

function consumeCardToken(world: World, token: unknown, amount: unknown): CardToken {
  const { tokens } = getCardProcessorState(world);
  const cardToken = typeof token === 'string' ? tokens.get(token) : undefined;
  if (!cardToken || (cardToken.confirmedAmount !== undefined && Number(cardToken.confirmedAmount) !== Number(amount)))
    throw new FundingApiError(2800);
  // Checks the card before the token is deleted. If the customer has to scan the card first, the token can still be
  // used afterwards.
  checkCardProfile(world, cardToken.card);
  tokens.delete(token as string);
  return cardToken;
}

/** Records a card deposit immediately. A declined deposit is added to the ledger without changing the balance. */
function recordCardDeposit(world: World, deposit: Deposit, processor: CardProcessor, { card, decision }: CardToken) {
  const from = createProcessorCardParty(processor, card);
  if (decision === 'decline') {
    deposit.open({ from, status: 'declined' });
    throw new FundingApiError(1300);
  }
  const { reference } = deposit.open({ from });
  savePaidCard(world, reference, processor, card);
  return reference;
}

interface CardDepositRequest {
  amount?: string;
  nonce?: string;
  payment_method_token?: string;
  spreedly_account_id?: string | number;
  nuvei_account_id?: string | number;
  transactionToken?: string;
  transferId?: string;
}

/** Returns the selected saved card, or undefined if the customer enters a new one. */
function findSavedCard(world: World, processor: CardProcessor, id: unknown, currency: string): PaymentCard | undefined {
  if (id === undefined || id === null) return undefined;
  const card = getSavedCards(world).find(processor, id);
  if (card?.currency !== currency) throw new FundingApiError(2023);
  const { card_type: brand, first_six: firstSix, card_number, expiry_date: expiry } = card;
  return { brand, firstSix, lastFour: card_number.slice(-4), expiry };
}

export function registerCardDepositRoutes({ app, world }: RouteContext) {
  const getRequestBody = (request: FastifyRequest) => (request.body ?? {}) as CardDepositRequest;
  const createSession = (processor: CardProcessor) =>
    storeUnderNewSecret(getCardProcessorState(world).sessions, { processor });

  app.get('/v1/braintree/client-token/:currency', async () => ({ token: createSession('braintree') }));
  app.get('/v1/spreedly/client-token', async () => ({ environmentKey: createSession('spreedly') }));

  const remaining: Record<string, CardProcessor> = {
    'braintree/remaining_contribution': 'braintree',
    'spreedly/remaining_contribution': 'spreedly',
    'nuvei/remaining-contribution': 'nuvei',
  };
  for (const [path, processor] of Object.entries(remaining))
    app.get(`/v1/${path}`, async () => ({ remainingContribution: getRemainingMonthlyLimit(world, processor) }));

  app.get('/v1/nuvei/nuvei-accounts', async () => {
    const cards = getSavedCards(world);
    return { accounts: cards.list('nuvei').map((card) => cards.buildResponse('nuvei', card)) };
  });

  app.post('/v1/braintree/deposits', async (request) => {
    const deposit = checkCardDeposit(world, request, 'braintree');
    const { nonce, amount } = getRequestBody(request);
    return { id: recordCardDeposit(world, deposit, 'braintree', consumeCardToken(world, nonce, amount)) };
  });

  app.post('/v1/spreedly/deposit-init', async (request) => {
    const deposit = checkCardDeposit(world, request, 'spreedly');
    const { payment_method_token, spreedly_account_id: id, amount } = getRequestBody(request);
    const saved = findSavedCard(world, 'spreedly', id, deposit.account.currency);
    if (saved) checkCardProfile(world, saved);
    const token = saved
      ? { card: saved, decision: 'approve' as const }
      : consumeCardToken(world, payment_method_token, amount);
    if (token.decision !== 'secure') {
      const reference = recordCardDeposit(world, deposit, 'spreedly', token);
      return { id: reference, spreedly_3ds2: { state: 'succeeded', token: reference } };
    }
    const { reference } = deposit.open({ from: createProcessorCardParty('spreedly', token.card), status: 'initial' });
    const challenge = storeUnderNewSecret(getCardProcessorState(world).challenges, { reference, card: token.card });
    const challenge_url = `http://${request.host}/api/card-processor/challenge/${encodeURIComponent(challenge)}`;
    return { id: reference, spreedly_3ds2: { state: 'pending', token: challenge, challenge_url } };
  });

  app.post('/v1/spreedly/spreedly-complete', async (request) => {
    const { transactionToken = '' } = getRequestBody(request);
    const challenge = getCardProcessorState(world).challenges.get(transactionToken);
    if (!challenge) throw new FundingApiError(2800);
    const ledger = getLedger(world);
    const { status, reference } = ledger.find(challenge.reference);
    if (status !== 'initial' || challenge.passed === undefined) return { status };
    const ended = ledger.endTransfer(reference, challenge.passed ? 'completed' : 'declined');
    if (challenge.passed) savePaidCard(world, reference, 'spreedly', challenge.card);
    return { status: ended.status };
  });

  app.get<{ Params: { id: string } }>('/v1/spreedly/deposit-status/:id', async ({ params }) => ({
    status: getLedger(world).find(params.id).status,
  }));

  app.post('/v1/nuvei/deposit-init', async (request) => {
    const deposit = checkCardDeposit(world, request, 'nuvei');
    const saved = findSavedCard(world, 'nuvei', getRequestBody(request).nuvei_account_id, deposit.account.currency);
    const from = saved ? createProcessorCardParty('nuvei', saved) : { discriminator: 'credit_card', name: 'Card' };
    const { reference } = deposit.open({ from, status: 'initial' });
    if (saved) getCardProcessorState(world).selectedCards.set(reference, saved);
    return { transferId: reference };
  });

  app.post('/v1/nuvei/open-order', async (request) => {
    const { transferId = '' } = getRequestBody(request);
    const { status, method } = getLedger(world).find(transferId);
    if (method !== 'nuvei' || status !== 'initial') throw new FundingApiError(2800);
    const { sessions, selectedCards } = getCardProcessorState(world);
    const deposit = { reference: transferId, card: selectedCards.get(transferId) };
    return { sessionToken: storeUnderNewSecret(sessions, { processor: 'nuvei', deposit }) };
  });
}
