/*
 * Plays the part of the bank-linking service: the tester picks an outcome, and the result goes to
 * the embedding app as a message. A link token opens the page and is used up by the first valid
 * answer. For a new login, the chosen accounts are stored under a fresh public token, which the
 * app later exchanges through addLinkedAccounts. For a renewal, the expired marks of the existing
 * accounts are cleared and no session is stored.
 */
import { escapeHtml, renderPage, renderMessagePage, sendEmbeddedPage, sendResultToApp } from '../../world/htmlPages';
import { createSecret } from '../../world/accessTokens';
import { type BackEnd, defineSceneState, type World } from '../../world/world';
import { getBankLinkState, type Institution, type LinkedAccount, renewBankLogin } from './bankLink';
import type { FundingErrorCode } from '../fundingApiError';

/**
 * One button on the page and its consequences. Without an exit the session succeeds, and a refusal
 * then surfaces only when the app adds the accounts.
 */
interface BankLinkChoice {
  label: string;
  /** Names of the account owners. An empty string stands for the customer. */
  owners?: string[];
  institution?: Institution;
  /** Error returned when the app tries to add the accounts. */
  refusal?: { code: FundingErrorCode; reason?: string };
  /** If set, the session ends without any accounts. Contains the error, or null if the customer closed the page. */
  exit?: { errorCode: string; errorType: string; errorMessage: string } | null;
}

const defaultInstitution: Institution = { id: 'ins_100', name: 'Prairie Credit Union' };

/**
 * The page still reports success with one account, so the app meets the error in its next request
 * and not in the message from the page.
 */
const createRefusedChoice = (label: string, code: FundingErrorCode, reason?: string): BankLinkChoice => ({
  label: `Refused: ${label}`,
  owners: [''],
  refusal: { code, reason },
});

const exitChoices: Record<string, BankLinkChoice> = {
  close: { label: 'Close', exit: null },
  fail: {
    label: 'Fail',
    exit: {
      errorCode: 'INSTITUTION_NOT_RESPONDING',
      errorType: 'INSTITUTION_ERROR',
      errorMessage: 'The bank did not respond.',
    },
  },
};

/** Outcomes that the tester can choose from when linking new bank accounts. */
const linkChoices: Record<string, BankLinkChoice> = {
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
  unregistered: createRefusedChoice('unknown routing number', 1200),
  noAccounts: createRefusedChoice('no checking or savings account', 1201, 'NO_AUTH_ACCOUNTS'),
  notReady: createRefusedChoice('accounts not ready', 1201, 'PRODUCT_NOT_READY'),
  owner: createRefusedChoice('owner not verified', 1203),
  kind: createRefusedChoice('wrong kind of account', 1204),
  noAccess: createRefusedChoice('no access', 1208),
  blocked: createRefusedChoice('bank not accepted', 1209),
  ...exitChoices,
};

/**
 * The empty owner list means that a renewal creates no accounts. It only clears expired marks.
 */
const renewalChoices: Record<string, BankLinkChoice> = { again: { label: 'Log in again', owners: [] }, ...exitChoices };

const getBankLinkRandomSource = defineSceneState((world) => world.random('bank link'));

function createLinkedAccount(world: World, owner: string, index: number, hidesNumber: boolean): LinkedAccount {
  // Padding keeps leading zeros: a random value of 0.0123 with a count of 4 gives 123, returned as
  // "0123".
  const digits = (count: number) =>
    String(Math.floor(getBankLinkRandomSource(world)() * 10 ** count)).padStart(count, '0');
  // Usually the mask is the end of this number. A bank that hides its numbers gets a separately
  // drawn mask, so the two need not match.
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

/**
 * Ends a bank-linking session and returns the message for the app. The linked accounts are stored until the app adds
 * them.
 */
function finishBankLinking(world: World, choice: BankLinkChoice, item: string | undefined) {
  const { owners = [], institution = defaultInstitution, refusal, exit } = choice;
  // Null means that the customer closed the page, so only undefined may count as no exit.
  // Returning here leaves expired logins as they are and creates no public token.
  if (exit !== undefined) return { outcome: 'exit', error: exit, metadata: { institution } };
  if (item !== undefined) renewBankLogin(world, item);
  const accounts = owners.map((owner, index) => createLinkedAccount(world, owner, index, institution.id === 'ins_56'));
  const publicToken = createSecret();
  // A renewal also returns a public token, but it is not stored, so addLinkedAccounts rejects it
  // with error 1005.
  if (item === undefined) getBankLinkState(world).sessions.set(publicToken, { institution, accounts, refusal });
  // The message leaves out the full number and the owner. Those stay in the stored session.
  const accountSummaries = accounts.map(({ id, name, mask, type }) => ({ id, name, mask, type }));
  return { outcome: 'success', publicToken, metadata: { institution, accounts: accountSummaries } };
}

/** Simulated Plaid page on which customers log in to their bank. The app embeds it in a frame. */
export const bankLinkPage: BackEnd = {
  path: 'bank-link',
  withoutToken: true,
  routes: ({ app, world }) => {
    const expiredPage = renderMessagePage('Nothing to link', 'This page has already been used or has expired.');
    // An unknown token also yields undefined and would get the choices for a new login, so both
    // routes check that the token exists first.
    const getChoices = (token: string) =>
      getBankLinkState(world).tokens.get(token) === undefined ? linkChoices : renewalChoices;

    app.get<{ Querystring: { token?: string } }>('/', async ({ query: { token = '' } }, reply) => {
      // Showing the page does not use up the token, so it can be reloaded until an outcome is
      // chosen.
      if (!getBankLinkState(world).tokens.has(token)) return sendEmbeddedPage(reply.code(404), expiredPage);
      const buttons = Object.entries(getChoices(token)).map(
        ([name, { label }]) => `<button name="choice" value="${name}">${escapeHtml(label)}</button>`,
      );
      const form = `<p>This page simulates the service that links a bank. Choose an outcome.</p>
  <form method="post" action="/api/bank-link">
    <input type="hidden" name="token" value="${escapeHtml(token)}">
    ${buttons.join('\n    ')}
  </form>`;
      return sendEmbeddedPage(reply, renderPage('Link your bank', form));
    });

    app.post<{ Body: { token?: string; choice?: string } | undefined }>('/', async ({ body }, reply) => {
      const { token = '', choice = '' } = body ?? {};
      const { tokens } = getBankLinkState(world);
      // Object.hasOwn rejects inherited names such as "toString", which a plain lookup would find.
      // An unknown choice gets the 404 page and leaves the token usable.
      const selectedChoice = tokens.has(token) && Object.hasOwn(getChoices(token), choice) && getChoices(token)[choice];
      if (!selectedChoice) return sendEmbeddedPage(reply.code(404), expiredPage);
      const item = tokens.get(token);
      // The item is read before this because deleting the token loses it. The token is spent even
      // if the chosen outcome is an exit.
      tokens.delete(token);
      return sendResultToApp(reply, 'Done', { type: 'bank-link', ...finishBankLinking(world, selectedChoice, item) });
    });
  },
};
