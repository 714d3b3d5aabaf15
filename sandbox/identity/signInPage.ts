const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escape = (text: string) => text.replace(/[&<>"']/g, (sign) => escapes[sign]!);

const page = (title: string, content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${title}</title>
  <style>
    body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 15vh auto; padding: 0 1rem; }
    button { font: inherit; width: 100%; min-height: 48px; margin-top: 0.75rem; }
  </style>
  <h1>${title}</h1>
  ${content}
</html>`;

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

export const messagePage = (title: string, message: string) => page(escape(title), `<p>${escape(message)}</p>`);
