import type { FastifyReply } from 'fastify';
import { randomBytes } from 'node:crypto';

const htmlEscapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => htmlEscapes[character]!);

/** Renders a simple web page in the sandbox's style. */
export const renderPage = (title: string, content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${title}</title>
  <style>
    :root { color-scheme: light dark; background: canvas; }
    body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 15vh auto; padding: 0 1rem; overflow-wrap: anywhere; }
    @media (max-height: 640px) { body { margin-top: 1rem; } }
    /* Leaves space for the app's close button. */
    h1 { margin-right: 3rem; }
    button { font: inherit; width: 100%; min-height: 48px; margin-top: 0.75rem; }
  </style>
  <h1>${title}</h1>
  ${content}
</html>`;

export const renderMessagePage = (title: string, message: string) =>
  renderPage(escapeHtml(title), `<p>${escapeHtml(message)}</p>`);

const createPageHeaders = (scripts = '') => ({
  'cache-control': 'no-store',
  'content-security-policy': `default-src 'none'; style-src 'unsafe-inline'${scripts}`,
  'referrer-policy': 'no-referrer',
});

/** Sends a page that can't be embedded in a frame. */
export const sendPage = (reply: FastifyReply, html: string) =>
  reply.headers(createPageHeaders("; frame-ancestors 'none'")).type('text/html; charset=utf-8').send(html);

/** Sends a page that the app embeds in a frame or web view. Scripts are blocked, so the page uses plain forms. */
export const sendEmbeddedPage = (reply: FastifyReply, html: string) =>
  reply.headers(createPageHeaders()).type('text/html; charset=utf-8').send(html);

/**
 * Sends an embedded page with a form. The app sets the field `name` by posting JSON messages. The submit buttons are
 * disabled while the value is null.
 */
export function sendEmbeddedFormWithSyncedField(name: string, reply: FastifyReply, html: string) {
  const nonce = randomBytes(16).toString('base64');
  const syncScript = `addEventListener('message', ({ data }) => {
    const { ${name} } = JSON.parse(data);
    const { elements } = document.forms[0];
    elements['${name}'].value = ${name} ?? '';
    for (const element of elements) if (element.type === 'submit') element.disabled = ${name} === null;
  });`;
  return reply
    .headers(createPageHeaders(`; script-src 'nonce-${nonce}'`))
    .type('text/html; charset=utf-8')
    .send(`${html}<script nonce="${nonce}">${syncScript}</script>`);
}

/**
 * Sends the last page of an embedded flow, which posts the result to the app as a JSON string. If `form` is given, it
 * is submitted as well to open another page.
 */
export function sendResultToApp(reply: FastifyReply, title: string, message: object, form = '') {
  const nonce = randomBytes(16).toString('base64');
  const text = JSON.stringify(JSON.stringify(message)).replaceAll('<', '\\u003c');
  // On Android, `ReactNativeWebView` exists in every frame, but frames have to post to their parent.
  const appWindow = '(window.parent === window && window.ReactNativeWebView || window.parent)';
  const script = `<script nonce="${nonce}">${appWindow}.postMessage(${text}, '*');${form && 'document.forms[0].submit();'}</script>`;
  return reply
    .headers(createPageHeaders(`; script-src 'nonce-${nonce}'`))
    .type('text/html; charset=utf-8')
    .send(renderPage(escapeHtml(title), `${form || '<p>You can go back to the app.</p>'}${script}`));
}
