/*
 * Checks that, blank addresses aside, a URL matches by origin and whole path segments, so the
 * page's address inside a query, a longer host name or the sibling path `-done` fails.
 */
import { isTaxFlowUrl } from './isTaxFlowUrl';

const page = 'https://www.torvek.example/tax-certification';
const pages = [page, 'https://login.torvek.example'];

test.each([
  [`${page}?returnbutton=true`, true],
  [`${page}/form/2`, true],
  ['https://login.torvek.example/authorize', true],
  ['', true],
  ['about:blank', true],
  [`${page}-done`, false],
  ['https://www.torvek.example/', false],
  [`https://x.example/?${page}`, false],
  ['https://login.torvek.example.x.example/', false],
])('recognises the URLs of the tax certification ("%s": %s)', (address, isExpected) =>
  expect(isTaxFlowUrl(address, pages)).toBe(isExpected),
);
