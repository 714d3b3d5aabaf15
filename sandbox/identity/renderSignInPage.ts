import { escapeHtml, page } from '../world/htmlPages';

/** Asks the sandbox's customer whether to sign in; `request` names the checked request that is answered. */
export const renderSignInPage = (request: string, name: string) =>
  page(
    'Sign in',
    `<form method="post" action="authorize">
    <input type="hidden" name="request" value="${escapeHtml(request)}">
    <button name="answer" value="yes" autofocus>Continue as ${escapeHtml(name)}</button>
    <button name="answer" value="no">Cancel</button>
  </form>`,
  );
