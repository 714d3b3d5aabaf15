import { resolveLinkUrl } from './openLink';

test.each([
  ['https://a.example/x', 'https://a.example/x'],
  ['mailto:a@b.example', 'mailto:a@b.example'],
  ['tel:112', 'tel:112'],
  ['torvek://deposit', 'torvek://deposit'],
  ['http://localhost:8080/x', 'http://localhost:8080/x'],
  ['http://a.example', 'https://a.example'],
  ['/x', 'https://site.example/x'],
  ['//a.example/x', 'https://a.example/x'],
  ['help.example', 'https://help.example'],
  ['help.example:8443/a?b#c', 'https://help.example:8443/a?b#c'],
  ['javascript:1', undefined],
  ['data:text/html,x', undefined],
  ['ftp://a.example', undefined],
  ['two words', undefined],
  ['', undefined],
])('resolves the link "%s" to the URL %s', (link, address) =>
  expect(resolveLinkUrl(link, 'https://site.example')).toBe(address),
);
