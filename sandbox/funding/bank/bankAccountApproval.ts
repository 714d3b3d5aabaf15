/*
 * Holds a new bank account for up to five minutes while the customer answers on a separate page. A
 * request stores the account in a per-scene map under a secret ID, the GET route shows it, and the
 * POST route records an outcome that the status lookup then reports. The account joins the bank
 * account list only after a yes. Entries stay in the map once answered or expired, so a later
 * status request still finds them.
 */
import { escapeHtml, renderPage, renderMessagePage, sendPage } from '../../world/htmlPages';
import { createSecret } from '../../world/accessTokens';
import { type BackEnd, defineSceneState, type World } from '../../world/world';
import { FundingApiError } from '../fundingApiError';
import { type BankAccount, buildBankAccountResponse, getBankAccounts } from './accounts';

const approvalLifetimeMs = 5 * 60_000;

type NewBankAccount = Omit<BankAccount, 'account_id'>;

interface BankAccountApproval {
  account: NewBankAccount;
  /**
   * Time on the world's clock, so compare it with world.clock.now() and not with the system time.
   */
  expiresAt: number;
  /**
   * Missing until the customer answers. Once set, it ends the approval and is returned as the
   * status from then on.
   */
  outcome?: { status: '2fa_passed' | '2fa_failed'; result: object };
}

const getBankAccountApprovals = defineSceneState(() => new Map<string, BankAccountApproval>());

/** Stores a new account until the customer approves it on a separate page. */
export function requestBankAccountApproval(world: World, account: NewBankAccount, origin: string) {
  // The same secret opens the page and identifies the operation in status requests.
  const id = createSecret();
  getBankAccountApprovals(world).set(id, { account, expiresAt: world.clock.now() + approvalLifetimeMs });
  return { redirect_uri: `${origin}/api/bank-approval/${id}`, operation_id: id };
}

export function getApprovalStatus(world: World, id: string) {
  const approval = getBankAccountApprovals(world).get(id);
  if (!approval) return { status: 'not_found', result: { message: 'There is no such approval.' } };
  // Checked before the expiry, so an answer given in time is still reported after the five minutes
  // are over.
  if (approval.outcome) return approval.outcome;
  // The exact expiry time counts as expired. The page uses the opposite strict comparison, so both
  // agree at that moment.
  const hasExpired = approval.expiresAt <= world.clock.now();
  return { status: hasExpired ? 'timed_out' : '2fa_pending', result: {} };
}

function resolveApproval(
  world: World,
  { account }: BankAccountApproval,
  isApproved: boolean,
): NonNullable<BankAccountApproval['outcome']> {
  if (!isApproved) return { status: '2fa_failed', result: { message: 'The customer declined the approval.' } };
  // The customer may have approved the same account in two tabs.
  if (getBankAccounts(world).isOnFile(account))
    return { status: '2fa_failed', result: new FundingApiError(1002).responseBody };
  const added = getBankAccounts(world).add(account);
  return { status: '2fa_passed', result: { ...buildBankAccountResponse(added), http_code: 201 } };
}

/** Simulated two-factor approval page for new bank accounts. */
export const bankApprovalPage: BackEnd = {
  path: 'bank-approval',
  withoutToken: true,
  routes: ({ app, world }) => {
    const findPendingApproval = (id: string) => {
      const approval = getBankAccountApprovals(world).get(id);
      return approval && !approval.outcome && approval.expiresAt > world.clock.now() ? approval : undefined;
    };
    const expiredPage = renderMessagePage(
      'Nothing to approve',
      'This page has already been used or has expired. Go back to the app.',
    );

    app.get<{ Params: { id: string } }>('/:id', async ({ params }, reply) => {
      const approval = findPendingApproval(params.id);
      if (!approval) return sendPage(reply.code(404), expiredPage);
      const { bank, account_number, currency } = approval.account;
      // Shows only the last four characters: 12345678 becomes ****5678.
      const account = `${bank.name} ****${account_number.slice(-4)} ${currency}`;
      const form = `<p>This page simulates a sign-in with a second factor. The app wants to add this bank account:</p>
  <p><strong>${escapeHtml(account)}</strong></p>
  <form method="post">
    <button name="answer" value="yes">Approve</button>
    <button name="answer" value="no">Decline</button>
  </form>`;
      return sendPage(reply, renderPage('Approve a bank account', form));
    });

    app.post<{ Params: { id: string }; Body: { answer?: string } | undefined }>('/:id', async (request, reply) => {
      const approval = findPendingApproval(request.params.id);
      if (!approval) return sendPage(reply.code(404), expiredPage);
      // Any answer other than "yes", including a missing body, declines. Nothing is awaited
      // between the lookup and this assignment, so two submissions of one page cannot both be
      // processed.
      approval.outcome = resolveApproval(world, approval, request.body?.answer === 'yes');
      const isAdded = approval.outcome.status === '2fa_passed';
      return sendPage(
        reply,
        renderMessagePage(isAdded ? 'Approved' : 'Not approved', 'You can close this page and go back to the app.'),
      );
    });
  },
};
