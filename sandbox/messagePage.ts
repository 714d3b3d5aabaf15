/**
 * Builds small HTML pages. `page` inserts its title and content as they are, so callers escape
 * what they pass, which `messagePage` does for both of its texts.
 */
const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
/**
 * Replaces in a single pass, so the ampersands it inserts aren't escaped again.
 */
export const escape = (text: string) => text.replace(/[&<>"']/g, (sign) => escapes[sign]!);

/** A small web page of the sandbox's own. */
export const page = (title: string, content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>${title}</title>
  <style>
    :root { color-scheme: light dark; }
    body { font: 16px/1.5 system-ui, sans-serif; max-width: 22rem; margin: 15vh auto; padding: 0 1rem; overflow-wrap: anywhere; }
    button { font: inherit; width: 100%; min-height: 48px; margin-top: 0.75rem; }
  </style>
  <h1>${title}</h1>
  ${content}
</html>`;

export const messagePage = (title: string, message: string) => page(escape(title), `<p>${escape(message)}</p>`);
