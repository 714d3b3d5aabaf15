/*
 * Holds a new bank account back until the customer has answered on a separate page, and adds it to
 * the customer's accounts only on approval. A request stores the account under a random ID and
 * returns the page's address. The page's POST handler records the outcome, and the app polls for
 * it with the same ID. An approval can be answered once, and only before its end on the world's
 * clock.
 */
import { escape, messagePage, page, showPage } from '../../world/messagePage';
import { newSecret } from '../../world/tokens';
import { type BackEnd, perScene, type World } from '../../world/world';
import { FundingRefusal } from '../refusals';
import { type BankAccount, bankAccountsOf, tellAccount } from './accounts';

/**
 * Five minutes in milliseconds, measured on the world's clock, so moving that clock forward can
 * expire an approval.
 */
const life = 5 * 60_000;

type NewAccount = Omit<BankAccount, 'account_id'>;

/**
 * `outcome` is unset until the customer answers. Once set, it is also what stops a second answer.
 */
interface Approval {
  account: NewAccount;
  end: number;
  outcome?: { status: '2fa_passed' | '2fa_failed'; result: object };
}

/**
 * Answered approvals stay in the map, so the app can ask for the same outcome repeatedly.
 */
const approvalsOf = perScene(() => new Map<string, Approval>());

/** The account waits until the customer has approved it on a page of its own. */
export function askForApproval(world: World, account: NewAccount, origin: string) {
  // One ID serves both the page's address and the app's polling. It must be hard to guess, because
  // the page is served without a token.
  const id = newSecret();
  approvalsOf(world).set(id, { account, end: world.clock.now() + life });
  return { redirect_uri: `${origin}/api/bank-approval/${id}`, operation_id: id };
}

export function approvalStatus(world: World, id: string) {
  const approval = approvalsOf(world).get(id);
  if (!approval) return { status: 'not_found', result: { message: 'There is no such approval.' } };
  // Checked before the time, so an approval answered in its last second still reports its outcome
  // after the end has passed.
  if (approval.outcome) return approval.outcome;
  // The end itself counts as over. This must stay the exact opposite of the test in `waiting`, or
  // an approval could be reported as timed out while its page still accepted an answer.
  const isOver = approval.end <= world.clock.now();
  return { status: isOver ? 'timed_out' : '2fa_pending', result: {} };
}

/**
 * Returns the outcome without storing it; the caller does that. The check for a duplicate belongs
 * here rather than at the request, because the account may have been added while this approval was
 * waiting.
 */
function decide(world: World, { account }: Approval, isApproved: boolean): NonNullable<Approval['outcome']> {
  if (!isApproved) return { status: '2fa_failed', result: { message: 'The customer has declined.' } };
  // The same account may have been approved twice, in two tabs.
  if (bankAccountsOf(world).isOnFile(account)) return { status: '2fa_failed', result: new FundingRefusal(1002).answer };
  // The account gets its ID only now, so a declined or expired approval uses up no ID.
  const added = bankAccountsOf(world).add(account);
  return { status: '2fa_passed', result: { ...tellAccount(added), http_code: 201 } };
}

/** Stands in for the page on which a customer confirms a new bank account by a second factor. */
export const bankApproval: BackEnd = {
  path: 'bank-approval',
  withoutToken: true,
  routes: ({ app, world }) => {
    // Unknown, answered and expired approvals all give `undefined`, so both handlers treat them
    // alike with a 404 page.
    const waiting = (id: string) => {
      const approval = approvalsOf(world).get(id);
      return approval && !approval.outcome && approval.end > world.clock.now() ? approval : undefined;
    };
    const tooOld = messagePage('Nothing to approve', 'This page has been answered or is too old. Go back to the app.');

    app.get<{ Params: { id: string } }>('/:id', async ({ params }, reply) => {
      const approval = waiting(params.id);
      if (!approval) return showPage(reply.code(404), tooOld);
      const { bank, account_number, currency } = approval.account;
      // Shows only the last four characters of the number, so 1234567 appears as ****4567. The
      // bank's name can come from the request, which is why the text is escaped before it goes
      // into the HTML.
      const account = `${bank.name} ****${account_number.slice(-4)} ${currency}`;
      // The form has no action, so the browser posts back to the address of this page, which
      // contains the ID.
      const form = `<p>This page stands in for a sign-in with a second factor. The app asks to add this bank account:</p>
  <p><strong>${escape(account)}</strong></p>
  <form method="post">
    <button name="answer" value="yes">Approve</button>
    <button name="answer" value="no">Decline</button>
  </form>`;
      return showPage(reply, page('Approve a bank account', form));
    });

    app.post<{ Params: { id: string }; Body: { answer?: string } | undefined }>('/:id', async (request, reply) => {
      const approval = waiting(request.params.id);
      if (!approval) return showPage(reply.code(404), tooOld);
      // Anything but an exact "yes" declines, including a missing body. Nothing is awaited between
      // the check in `waiting` and this assignment, so two quick submissions can't both be
      // decided.
      approval.outcome = decide(world, approval, request.body?.answer === 'yes');
      const isAdded = approval.outcome.status === '2fa_passed';
      return showPage(
        reply,
        messagePage(isAdded ? 'Approved' : 'Not approved', 'You can close this page and go back to the app.'),
      );
    });
  },
};
