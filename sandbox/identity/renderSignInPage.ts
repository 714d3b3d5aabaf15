import { escapeHtml, renderPage } from '../world/htmlPages';

/** Asks the sandbox's customer whether to sign in; `request` names the checked request that is answered. */
export const renderSignInPage = (request: string, name: string) =>
  renderPage(
    'Sign in',
    `<form method="post" action="authorize">
    <input type="hidden" name="request" value="${escapeHtml(request)}">
    <button name="answer" value="yes" autofocus>Continue as ${escapeHtml(name)}</button>
    <button name="answer" value="no">Cancel</button>
  </form>`,
  );
