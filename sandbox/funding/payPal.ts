import { roundMoney } from '../broker/money';
import { escapeHtml, renderPage, renderMessagePage, sendPage } from '../world/htmlPages';
import { type BackEnd, defineSceneState, type RouteContext } from '../world/world';
import { checkDeposit } from './deposits';
import { getLedger } from './ledger';
import { FundingApiError } from './fundingApiError';

interface Payment {
  /** ID of the receiving account in the funding service. */
  destination: number;
  currency: string;
  amount: string;
  fee: string;
  system: string;
  decision?: 'approve' | 'cancel';
}

const getPayPalPayments = defineSceneState(() => new Map<string, Payment>());

/** PayPal's fee as a fraction of the payment, by division. */
const payPalFeeRates: Record<number, number> = { 3: 0.06, 7: 0.06 };

export function registerPayPalRoutes({ app, world }: RouteContext) {
  app.post('/v2/paypal/deposits', async (request) => {
    const deposit = checkDeposit(world, request, 'paypal');
    const { platform_os = 'web' } = request.body as { platform_os?: string };
    const { currency } = deposit.account;
    const fee = roundMoney(deposit.amount * (payPalFeeRates[world.scene.division] ?? 0), currency);
    const { reference, amount } = deposit.open({
      from: { discriminator: 'paypal', name: `PayPal ${world.user.email}` },
      fee,
      status: 'initial',
    });
    getPayPalPayments(world).set(reference, {
      destination: deposit.account.fundingId,
      currency,
      amount,
      fee: fee.toFixed(2),
      system: platform_os,
    });
    return { id: reference, return_url: `http://${request.host}/api/paypal/${reference}` };
  });

  app.post<{ Params: { id: string } }>('/v1/paypal/settle/:id', async ({ params }) => {
    const payment = getPayPalPayments(world).get(params.id);
    if (!payment) throw new FundingApiError(2750);
    const ledger = getLedger(world);
    const { status } = ledger.find(params.id);
    if (payment.decision !== 'approve') {
      if (status === 'initial') ledger.endTransfer(params.id, 'canceled');
      throw new FundingApiError(2750);
    }
    if (status === 'initial') ledger.endTransfer(params.id, 'completed');
    return {
      destination_account_id: String(payment.destination),
      amount: payment.amount,
      amount_currency: payment.currency,
      fee: payment.fee,
      fee_currency: payment.currency,
    };
  });
}

/** Simulated PayPal page for approving payments. */
export const payPalPage: BackEnd = {
  path: 'paypal',
  withoutToken: true,
  routes: ({ app, world }) => {
    const findPendingPayment = (id: string) => {
      const payment = getPayPalPayments(world).get(id);
      return payment && !payment.decision && getLedger(world).find(id).status === 'initial' ? payment : undefined;
    };
    const expiredPage = renderMessagePage(
      'Nothing to pay',
      'This payment has already ended or has expired. Go back to the app.',
    );

    app.get<{ Params: { id: string } }>('/:id', async ({ params }, reply) => {
      const payment = findPendingPayment(params.id);
      if (!payment) return sendPage(reply.code(404), expiredPage);
      const form = `<p>This page simulates PayPal. The broker requests:</p>
  <p><strong>${escapeHtml(payment.amount)} ${escapeHtml(payment.currency)}</strong></p>
  <form method="post">
    <button name="answer" value="approve">Approve</button>
    <button name="answer" value="cancel">Cancel</button>
  </form>`;
      return sendPage(reply, renderPage('PayPal', form));
    });

    app.post<{ Params: { id: string }; Body: { answer?: string } | undefined }>('/:id', async (request, reply) => {
      const { id } = request.params;
      const payment = findPendingPayment(id);
      if (!payment) return sendPage(reply.code(404), expiredPage);
      payment.decision = request.body?.answer === 'approve' ? 'approve' : 'cancel';
      const basePath =
        payment.system === 'web'
          ? '/portal/funding/deposit'
          : `/portal/mobile/deposit/${encodeURIComponent(payment.system)}`;
      const page = payment.decision === 'approve' ? `paypal_success?objid=${id}` : 'paypal_cancel';
      return reply.redirect(`${basePath}/${page}`, 303);
    });
  },
};
