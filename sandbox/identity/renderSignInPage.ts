import { escapeHtml, renderPage } from '../world/htmlPages';

/**
 * Renders the page on which the customer confirms the sign-in. `request` is the ID of the validated sign-in request.
 */
export const renderSignInPage = (request: string, name: string) =>
  renderPage(
    'Sign in',
    `<form method="post" action="authorize">
    <input type="hidden" name="request" value="${escapeHtml(request)}">
    <button name="answer" value="yes" autofocus>Continue as ${escapeHtml(name)}</button>
    <button name="answer" value="no">Cancel</button>
  </form>`,
  );
