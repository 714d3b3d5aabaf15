import { escape, messagePage, page, showPage } from '../../world/messagePage';
import { newSecret } from '../../world/tokens';
import { type BackEnd, perScene, type World } from '../../world/world';
import { ledgerOf } from '../ledger';

interface Payment {
  reference: string;
  provider: string;
  account: string;
  amount: number;
  currency: string;
  source: 'mobile' | 'web';
}

/**
 * Answered payments are not removed; the ledger's status makes them unusable.
 */
const paymentsOf = perScene(() => new Map<string, Payment>());

/** Keeps a payment for the provider's page, and gives the name under which that finds it. */
export function askForPayment(world: World, payment: Payment) {
  const id = newSecret();
  paymentsOf(world).set(id, payment);
  return id;
}

/**
 * Maps each button of the form to the final status of the transfer.
 */
const answers = { pay: 'completed', decline: 'declined', giveUp: 'canceled' } as const;

/** One plain page for the eight providers of the Polish division. */
export const zelmoProviders: BackEnd = {
  path: 'zelmo-payment',
  withoutToken: true,
  routes: ({ app, world }) => {
    // An unknown ID and an already answered payment both give undefined, so the routes show the
    // same 404 page for them.
    const waiting = (id: string) => {
      const payment = paymentsOf(world).get(id);
      return payment && ledgerOf(world).find(payment.reference).status === 'initial' ? payment : undefined;
    };
    const tooOld = messagePage('Nothing to pay', 'This payment has been answered or is too old. Go back to the app.');

    app.get<{ Params: { id: string } }>('/:id', async ({ params }, reply) => {
      const payment = waiting(params.id);
      if (!payment) return showPage(reply.code(404), tooOld);
      const { provider, account, amount, currency } = payment;
      const form = `<p>This page stands in for the payment provider "${escape(provider)}".</p>
  <p><strong>${amount.toFixed(2)} ${escape(currency)}</strong> for the account ${escape(account)}</p>
  <form method="post">
    <button name="answer" value="pay">Pay</button>
    <button name="answer" value="decline">Decline</button>
    <button name="answer" value="giveUp">Give up</button>
  </form>`;
      return showPage(reply, page('Payment', form));
    });

    app.post<{ Params: { id: string }; Body: { answer?: string } | undefined }>('/:id', async (request, reply) => {
      const payment = waiting(request.params.id);
      const answer = request.body?.answer ?? '';
      if (!payment || !Object.hasOwn(answers, answer)) return showPage(reply.code(404), tooOld);
      // The transfer ends before the redirect is sent, so the portal can already see the result
      // when it loads.
      ledgerOf(world).end(payment.reference, answers[answer as keyof typeof answers]);
      // Declining and giving up look the same to the portal, although the ledger keeps them apart.
      const status = answer === 'pay' ? 'success' : 'failed';
      // Adds a marker to the return address when the deposit was started from the mobile app.
      const app = payment.source === 'mobile' ? '&halvix=true' : '';
      return reply.redirect(`/portal/funding/deposit?status=${status}${app}`, 303);
    });
  },
};
