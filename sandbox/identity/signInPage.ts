import { escape, page } from '../world/messagePage';

/** Asks the sandbox's customer whether to sign in; `request` names the checked request that is answered. */
export const signInPage = (request: string, name: string) =>
  page(
    'Sign in',
    `<form method="post" action="authorize">
    <input type="hidden" name="request" value="${escape(request)}">
    <button name="answer" value="yes" autofocus>Continue as ${escape(name)}</button>
    <button name="answer" value="no">Cancel</button>
  </form>`,
  );
