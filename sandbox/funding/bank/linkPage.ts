/*
 * Lets a tester decide how a bank login ends and passes that result to the app that shows the page
 * in a frame. Link tokens lead in: each one carries either nothing, for a new login, or the login
 * to renew. A new login leaves a run behind under a public token, which linkAccounts later turns
 * into bank accounts, while a renewal only changes which accounts count as expired. All of this
 * lives in the state behind linkOf.
 */
import { escape, messagePage, page, showInApp, tellApp } from '../../world/messagePage';
import { newSecret } from '../../world/tokens';
import { type BackEnd, perScene, type World } from '../../world/world';
import { type Institution, type LinkedAccount, linkOf, renewLogin } from './link';
import type { RefusalCode } from '../refusals';

/**
 * Describes an ending by what is present: an exit stops the run at once, otherwise one account is
 * made per owner. A refusal does not change what the page reports.
 */
interface Choice {
  label: string;
  /** The owners of the accounts: an empty name is the customer. */
  owners?: string[];
  institution?: Institution;
  /** What becomes of it when the app hands the accounts in. */
  refusal?: { code: RefusalCode; reason?: string };
  /** Ends the run without accounts: closed by the customer, or failed. */
  exit?: { errorCode: string; errorType: string; errorMessage: string } | null;
}

const prairie: Institution = { id: 'ins_100', name: 'Prairie Credit Union' };

/**
 * One account is still made and announced, because the refusal is kept with the run and thrown by
 * linkAccounts.
 */
const refused = (label: string, code: RefusalCode, reason?: string): Choice => ({
  label: `Refused: ${label}`,
  owners: [''],
  refusal: { code, reason },
});

/**
 * Offered for new logins and renewals alike, since either can be closed or fail.
 */
const endings: Record<string, Choice> = {
  close: { label: 'Close', exit: null },
  fail: {
    label: 'Fail',
    exit: {
      errorCode: 'INSTITUTION_NOT_RESPONDING',
      errorType: 'INSTITUTION_ERROR',
      errorMessage: 'The bank did not answer.',
    },
  },
};

/** Every way in which a run can end. */
const choices: Record<string, Choice> = {
  one: { label: 'One account', owners: [''] },
  two: { label: 'Two accounts', owners: ['', ''] },
  names: { label: 'Two accounts, one in another name', owners: ['', 'Robin Morgan'] },
  hidden: {
    label: 'One account at a bank that hides its numbers',
    owners: [''],
    institution: { id: 'ins_56', name: 'Summit Bank' },
  },
  noAdvance: {
    label: 'One account at a bank without instant deposits',
    owners: [''],
    institution: { id: 'ins_9', name: 'Cascade Bank' },
  },
  none: { label: 'No account', owners: [] },
  unregistered: refused('unknown routing number', 1200),
  noAccounts: refused('no checking or savings account', 1201, 'NO_AUTH_ACCOUNTS'),
  notReady: refused('accounts not ready', 1201, 'PRODUCT_NOT_READY'),
  owner: refused('owner not verified', 1203),
  kind: refused('wrong kind of account', 1204),
  noAccess: refused('no access', 1208),
  blocked: refused('bank not accepted', 1209),
  ...endings,
};

const renewals: Record<string, Choice> = { again: { label: 'Log in again', owners: [] }, ...endings };

/**
 * Account numbers, IDs and masks all draw from this one source, so a further draw in between would
 * shift the values that follow.
 */
const chanceOf = perScene((world) => world.random('bank link'));

function newAccount(world: World, owner: string, index: number, hidesNumber: boolean): LinkedAccount {
  // Yields exactly the requested number of digits, given a random value from 0 up to but not
  // including 1: 0.5 with a count of 4 gives "5000", and 0.0007 gives "0007".
  const digits = (count: number) => String(Math.floor(chanceOf(world)() * 10 ** count)).padStart(count, '0');
  // Kept apart from the mask because a bank that hides its numbers shows the customer other digits
  // than the ones the app receives.
  const number = digits(10);
  return {
    id: `acc-${digits(8)}`,
    name: index === 0 ? 'Everyday Checking' : 'Rainy Day Savings',
    number,
    mask: hidesNumber ? digits(4) : number.slice(-4),
    type: index === 0 ? 'checking' : 'savings',
    owner: owner || undefined,
  };
}

/** Ends the run: what the app hears of it, and what is known when it hands the accounts in. */
function end(world: World, choice: Choice, item: string | undefined) {
  // A choice without owners produces an empty account list, and one without an institution falls
  // back to the default.
  const { owners = [], institution = prairie, refusal, exit } = choice;
  // The test is against undefined because null is a real ending, the closed page. It comes before
  // the renewal, so a failed or closed login stays expired.
  if (exit !== undefined) return { outcome: 'exit', error: exit, metadata: { institution } };
  if (item !== undefined) renewLogin(world, item);
  const accounts = owners.map((owner, index) => newAccount(world, owner, index, institution.id === 'ins_56'));
  const publicToken = newSecret();
  // Only new logins leave a run to hand in. The public token of a renewal is unknown to
  // linkAccounts, which refuses it with 1005.
  if (item === undefined) linkOf(world).runs.set(publicToken, { institution, accounts, refusal });
  // The app learns only the mask at this point. The full number and another owner's name remain in
  // the run.
  const told = accounts.map(({ id, name, mask, type }) => ({ id, name, mask, type }));
  return { outcome: 'success', publicToken, metadata: { institution, accounts: told } };
}

/** Stands in for the outside service by which customers log in to their bank. The app shows it in a frame. */
export const bankLink: BackEnd = {
  path: 'bank-link',
  withoutToken: true,
  routes: ({ app, world }) => {
    const tooOld = messagePage('Nothing to link', 'This page has been answered or is too old.');
    // Undefined stands for a new login but also for a token that does not exist, so this must
    // follow a check with has.
    const choicesFor = (token: string) => (linkOf(world).tokens.get(token) === undefined ? choices : renewals);

    app.get<{ Querystring: { token?: string } }>('/', async ({ query: { token = '' } }, reply) => {
      // Only looks the token up, so opening the page again works until it is answered.
      if (!linkOf(world).tokens.has(token)) return showInApp(reply.code(404), tooOld);
      const buttons = Object.entries(choicesFor(token)).map(
        ([name, { label }]) => `<button name="choice" value="${name}">${escape(label)}</button>`,
      );
      const form = `<p>This page stands in for the service that links a bank. Choose how it ends.</p>
  <form method="post" action="/api/bank-link">
    <input type="hidden" name="token" value="${escape(token)}">
    ${buttons.join('\n    ')}
  </form>`;
      return showInApp(reply, page('Link your bank', form));
    });

    app.post<{ Body: { token?: string; choice?: string } | undefined }>('/', async ({ body }, reply) => {
      const { token = '', choice = '' } = body ?? {};
      const { tokens } = linkOf(world);
      // The own-property check keeps a name such as "constructor" from matching something
      // inherited. The choices depend on the token's entry, so they are looked up while it still
      // exists.
      const chosen = tokens.has(token) && Object.hasOwn(choicesFor(token), choice) && choicesFor(token)[choice];
      if (!chosen) return showInApp(reply.code(404), tooOld);
      const item = tokens.get(token);
      // Removed before the run ends, so sending the form a second time gets the 404 page and
      // cannot create another run.
      tokens.delete(token);
      return tellApp(reply, 'Done', { type: 'bank-link', ...end(world, chosen, item) });
    });
  },
};
