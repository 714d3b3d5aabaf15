import { FilterXSS, getDefaultWhiteList } from 'xss';

export const isNewsContentHtml = (contentType: string | null | undefined): boolean => contentType === 'html';

/** Keeps only safe tags and attributes, because articles come from an external source. */
const htmlFilter = new FilterXSS({
  whiteList: getDefaultWhiteList(),
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style', 'iframe', 'noscript', 'template', 'textarea', 'title'],
});

/**
 * The only script that runs in an article. Reports the document height, and reports it again after images have loaded
 * or the window has been resized. Also reports the URLs of pressed web links, because the view itself must not
 * navigate.
 */
const articleScript = `
const sendToApp = (text) => window.ReactNativeWebView && window.ReactNativeWebView.postMessage(String(text));
const reportHeight = () => {
  const { body, documentElement: root } = document;
  sendToApp(Math.max(body.scrollHeight, body.offsetHeight, root.clientHeight, root.scrollHeight, root.offsetHeight));
};
document.addEventListener('DOMContentLoaded', reportHeight);
window.addEventListener('resize', reportHeight);
window.addEventListener('load', () => {
  reportHeight();
  for (const delay of [100, 400, 1000]) setTimeout(reportHeight, delay);
});
document.addEventListener('click', (event) => {
  event.preventDefault();
  // Ignores relative links, because they would be resolved against the app's own URL.
  const link = event.target.closest('a[href^="https://" i], a[href^="http://" i]');
  if (link) sendToApp(link.href);
}, true);
`;

type Options = {
  backgroundColor: string;
  textColor: string;
  bodyPaddingPx?: number;
  /** Defaults to 1.5 times the font size. */
  lineHeightPx?: number;
  /** Nonce for the content security policy, which allows only the script above. */
  nonce: string;
};

/** Builds a sanitised HTML document for an article. */
export function buildNewsArticleHtmlDocument(
  content: string | null | undefined,
  { backgroundColor, textColor, bodyPaddingPx = 16, lineHeightPx, nonce }: Options,
): string {
  const policy = [
    "default-src 'none'",
    'img-src https: http: data:',
    'media-src https: http: data:',
    "style-src 'unsafe-inline'",
    `script-src 'nonce-${nonce}'`,
    "base-uri 'none'",
    "form-action 'none'",
  ].join('; ');
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
* { box-sizing: border-box; }
:root { -webkit-text-size-adjust: 100%; }
body {
  margin: 0;
  padding: ${bodyPaddingPx}px;
  font-family: -apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
  font-size: 16px;
  line-height: ${lineHeightPx === undefined ? 1.5 : `${lineHeightPx}px`};
  color: ${textColor};
  background-color: ${backgroundColor};
  word-break: break-word;
  overflow-wrap: anywhere;
}
img, video { max-width: 100%; height: auto; }
table { display: block; width: max-content; max-width: 100%; overflow-x: auto; word-break: normal; overflow-wrap: normal; }
a { color: inherit; }
</style>
<script nonce="${nonce}">${articleScript}</script>
</head>
<body>${htmlFilter.process(content ?? '')}</body>
</html>`;
}
