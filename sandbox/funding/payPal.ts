import { roundMoney } from '../broker/money';
import { escape, messagePage, page, showPage } from '../world/messagePage';
import { type BackEnd, perScene, type Place } from '../world/world';
import { checkDeposit } from './deposits';
import { ledgerOf } from './ledger';
import { FundingRefusal } from './refusals';

interface Payment {
  /** The app's number of the account that is paid into. */
  destination: number;
  currency: string;
  amount: string;
  fee: string;
  system: string;
  answer?: 'approve' | 'cancel';
}

const paymentsOf = perScene(() => new Map<string, Payment>());

/** The share that PayPal keeps, by division. */
const feeIn: Record<number, number> = { 3: 0.06, 7: 0.06 };

export function payPalRoutes({ app, world }: Place) {
  app.post('/v2/paypal/deposits', async (request) => {
    const deposit = checkDeposit(world, request, 'paypal');
    const { platform_os = 'web' } = request.body as { platform_os?: string };
    const { currency } = deposit.account;
    const fee = roundMoney(deposit.amount * (feeIn[world.scene.division] ?? 0), currency);
    const { reference, amount } = deposit.open({
      from: { discriminator: 'paypal', name: `PayPal ${world.user.email}` },
      fee,
      status: 'initial',
    });
    paymentsOf(world).set(reference, {
      destination: deposit.account.fundingId,
      currency,
      amount,
      fee: fee.toFixed(2),
      system: platform_os,
    });
    return { id: reference, return_url: `http://${request.host}/api/paypal/${reference}` };
  });

  app.post<{ Params: { id: string } }>('/v1/paypal/settle/:id', async ({ params }) => {
    const payment = paymentsOf(world).get(params.id);
    if (!payment) throw new FundingRefusal(2750);
    const ledger = ledgerOf(world);
    const { status } = ledger.find(params.id);
    if (payment.answer !== 'approve') {
      if (status === 'initial') ledger.end(params.id, 'canceled');
      throw new FundingRefusal(2750);
    }
    if (status === 'initial') ledger.end(params.id, 'completed');
    return {
      destination_account_id: String(payment.destination),
      amount: payment.amount,
      amount_currency: payment.currency,
      fee: payment.fee,
      fee_currency: payment.currency,
    };
  });
}

/** Stands in for PayPal's own page, on which the customer approves a payment. */
export const payPal: BackEnd = {
  path: 'paypal',
  withoutToken: true,
  routes: ({ app, world }) => {
    const waiting = (id: string) => {
      const payment = paymentsOf(world).get(id);
      return payment && !payment.answer && ledgerOf(world).find(id).status === 'initial' ? payment : undefined;
    };
    const tooOld = messagePage('Nothing to pay', 'This payment has been answered or is too old. Go back to the app.');

    app.get<{ Params: { id: string } }>('/:id', async ({ params }, reply) => {
      const payment = waiting(params.id);
      if (!payment) return showPage(reply.code(404), tooOld);
      const form = `<p>This page stands in for PayPal. The broker asks for:</p>
  <p><strong>${escape(payment.amount)} ${escape(payment.currency)}</strong></p>
  <form method="post">
    <button name="answer" value="approve">Approve</button>
    <button name="answer" value="cancel">Cancel</button>
  </form>`;
      return showPage(reply, page('PayPal', form));
    });

    app.post<{ Params: { id: string }; Body: { answer?: string } | undefined }>('/:id', async (request, reply) => {
      const { id } = request.params;
      const payment = waiting(id);
      if (!payment) return showPage(reply.code(404), tooOld);
      payment.answer = request.body?.answer === 'approve' ? 'approve' : 'cancel';
      const place =
        payment.system === 'web'
          ? '/portal/funding/deposit'
          : `/portal/mobile/deposit/${encodeURIComponent(payment.system)}`;
      const page = payment.answer === 'approve' ? `paypal_success?objid=${id}` : 'paypal_cancel';
      return reply.redirect(`${place}/${page}`, 303);
    });
  },
};
