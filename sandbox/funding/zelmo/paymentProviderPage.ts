/*
 * Simulates the external page on which a customer pays, declines or gives up a deposit.
 * createProviderPayment stores the payment under a secret ID, which must refer to a transfer
 * already started in the ledger. The GET route shows the form, and the POST route ends that
 * transfer and sends the browser back to the portal. Whether a payment can still be answered is
 * decided by the ledger's status, not by the stored entry.
 */
import { escapeHtml, renderPage, renderMessagePage, sendPage } from '../../world/htmlPages';
import { createSecret } from '../../world/accessTokens';
import { type BackEnd, defineSceneState, type World } from '../../world/world';
import { getLedger } from '../ledger';

interface Payment {
  reference: string;
  provider: string;
  account: string;
  amount: number;
  currency: string;
  source: 'mobile' | 'web';
}

/**
 * Entries stay here after an answer; findPendingPayment filters out the finished ones.
 */
const getProviderPayments = defineSceneState(() => new Map<string, Payment>());

/** Stores a payment for the provider's page and returns its ID. */
export function createProviderPayment(world: World, payment: Payment) {
  const id = createSecret();
  getProviderPayments(world).set(id, payment);
  return id;
}

/**
 * The keys are the button values of the form, so both must change together.
 */
const transferStatusByAnswer = { pay: 'completed', decline: 'declined', giveUp: 'canceled' } as const;

/** Simulated payment page for all eight providers of the Polish division. */
export const paymentProviderPage: BackEnd = {
  path: 'zelmo-payment',
  withoutToken: true,
  routes: ({ app, world }) => {
    // Returns the payment while its transfer is still `initial`. Both routes use it, so a repeated
    // answer finds nothing and cannot end the transfer twice.
    const findPendingPayment = (id: string) => {
      const payment = getProviderPayments(world).get(id);
      return payment && getLedger(world).find(payment.reference).status === 'initial' ? payment : undefined;
    };
    const expiredPage = renderMessagePage(
      'Nothing to pay',
      'This payment has already ended or has expired. Go back to the app.',
    );

    app.get<{ Params: { id: string } }>('/:id', async ({ params }, reply) => {
      const payment = findPendingPayment(params.id);
      if (!payment) return sendPage(reply.code(404), expiredPage);
      const { provider, account, amount, currency } = payment;
      const form = `<p>This page simulates the payment provider "${escapeHtml(provider)}".</p>
  <p><strong>${amount.toFixed(2)} ${escapeHtml(currency)}</strong> for the account ${escapeHtml(account)}</p>
  <form method="post">
    <button name="answer" value="pay">Pay</button>
    <button name="answer" value="decline">Decline</button>
    <button name="answer" value="giveUp">Give up</button>
  </form>`;
      return sendPage(reply, renderPage('Payment', form));
    });

    app.post<{ Params: { id: string }; Body: { answer?: string } | undefined }>('/:id', async (request, reply) => {
      const payment = findPendingPayment(request.params.id);
      const answer = request.body?.answer ?? '';
      // Object.hasOwn accepts just the three listed answers; inherited names such as `toString`
      // are refused.
      if (!payment || !Object.hasOwn(transferStatusByAnswer, answer)) return sendPage(reply.code(404), expiredPage);
      getLedger(world).endTransfer(
        payment.reference,
        transferStatusByAnswer[answer as keyof typeof transferStatusByAnswer],
      );
      const status = answer === 'pay' ? 'success' : 'failed';
      const app = payment.source === 'mobile' ? '&halvix=true' : '';
      // Status 303 makes the browser load the portal with GET after the posted form.
      return reply.redirect(`/portal/funding/deposit?status=${status}${app}`, 303);
    });
  },
};
