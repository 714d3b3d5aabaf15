import { isTaxFlowUrl } from './isTaxFlowUrl';

const page = 'https://www.torvek.example/tax-certification';
const pages = [page, 'https://login.torvek.example'];

test.each([
  [`${page}?returnbutton=true`, 'belongs'],
  [`${page}/form/2`, 'belongs'],
  ['https://login.torvek.example/authorize', 'belongs'],
  ['', 'belongs'],
  ['about:blank', 'belongs'],
  [`${page}-done`, "doesn't belong"],
  ['https://www.torvek.example/', "doesn't belong"],
  [`https://x.example/?${page}`, "doesn't belong"],
  ['https://login.torvek.example.x.example/', "doesn't belong"],
])('the URL "%s" %s to the tax certification', (address, verb) =>
  expect(isTaxFlowUrl(address, pages)).toBe(verb === 'belongs'),
);
