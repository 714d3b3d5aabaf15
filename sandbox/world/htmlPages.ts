import type { FastifyReply } from 'fastify';
import { randomBytes } from 'node:crypto';

const htmlEscapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => htmlEscapes[character]!);

/** A small web page of the sandbox's own. */
export const renderPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${title}</title>
  <style>
    :root { color-scheme: light dark; background: canvas; }
    body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 15vh auto; padding: 0 1rem; overflow-wrap: anywhere; }
    @media (max-height: 640px) { body { margin-top: 1rem; } }
    /* Beside it lies the app's button to close. */
    h1 { margin-right: 3rem; }
    button { font: inherit; width: 100%; min-height: 48px; margin-top: 0.75rem; }
  </style>
  <h1>${title}</h1>
  ${content}
</html>`;

export const renderMessagePage = (title: string, message: string) =>
  renderPage(escapeHtml(title), `<p>${escapeHtml(message)}</p>`);

const headers = (scripts = '') => ({
  'cache-control': 'no-store',
  'content-security-policy': `default-src 'none'; style-src 'unsafe-inline'${scripts}`,
  'referrer-policy': 'no-referrer',
});

/** A page that no other site may put into a frame. */
export const sendPage = (reply: FastifyReply, html: string) =>
  reply.headers(headers("; frame-ancestors 'none'")).type('text/html; charset=utf-8').send(html);

/** A page that the app shows in a frame or web view, of an origin of its own: it works by plain forms. */
export const sendEmbeddedPage = (reply: FastifyReply, html: string) =>
  reply.headers(headers()).type('text/html; charset=utf-8').send(html);

/** Such a page with a form whose field `name` follows what the app says of it, as a text of JSON; at null it waits. */
export function sendEmbeddedFormWithSyncedField(name: string, reply: FastifyReply, html: string) {
  const nonce = randomBytes(16).toString('base64');
  const syncScript = `addEventListener('message', ({ data }) => {
    const { ${name} } = JSON.parse(data);
    const { elements } = document.forms[0];
    elements['${name}'].value = ${name} ?? '';
    for (const element of elements) if (element.type === 'submit') element.disabled = ${name} === null;
  });`;
  return reply
    .headers(headers(`; script-src 'nonce-${nonce}'`))
    .type('text/html; charset=utf-8')
    .send(`${html}<script nonce="${nonce}">${syncScript}</script>`);
}

/**
 * The last page of such a frame: it tells the app around it how things ended, as a text of JSON. With a `form` it isn't
 * the last: that is sent by itself.
 */
export function sendResultToApp(reply: FastifyReply, title: string, message: object, form = '') {
  const nonce = randomBytes(16).toString('base64');
  const text = JSON.stringify(JSON.stringify(message)).replaceAll('<', '\\u003c');
  // Android puts the app's channel into every frame of its web view, but a frame answers to the page around it.
  const appWindow = '(window.parent === window && window.ReactNativeWebView || window.parent)';
  const script = `<script nonce="${nonce}">${appWindow}.postMessage(${text}, '*');${form && 'document.forms[0].submit();'}</script>`;
  return reply
    .headers(headers(`; script-src 'nonce-${nonce}'`))
    .type('text/html; charset=utf-8')
    .send(renderPage(escapeHtml(title), `${form || '<p>You can go back to the app.</p>'}${script}`));
}
