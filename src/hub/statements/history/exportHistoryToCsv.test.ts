/*
 * Runs the CSV export against a fake back end and checks its requests, progress and text. `run`
 * records each requested page and each progress value, and returns undefined as the text if the
 * export fails.
 */
import { parse } from 'papaparse';
import { exportHistoryToCsv } from './exportHistoryToCsv';

const columns = [
  { key: 'ticket', label: 'TICKET' },
  { key: 'details', label: 'DETAILS' },
];

/**
 * Exports twelve single-row pages in batches of five. `failures` maps a batch's first page to the number of failed
 * requests.
 */
async function run(failures: Record<number, number> = {}, details?: string[]) {
  const requestedPages: number[] = [];
  const progress: number[] = [];
  const controller = new AbortController();
  const text = exportHistoryToCsv({
    columns,
    pagesPerBatch: 5,
    signal: controller.signal,
    onProgress: (percent) => progress.push(percent),
    async fetchBatch(page) {
      requestedPages.push(page);
      // Counts down with each request, so `{ 6: 1 }` fails the first request for page 6 and lets
      // the retry succeed.
      const failuresLeft = failures[page] ?? 0;
      failures[page] = failuresLeft - 1;
      if (failuresLeft > 0) throw new Error('down');
      // Page 1 returns tickets 1 to 5, while page 11 returns just 11 and 12.
      const pages = Array.from({ length: Math.min(5, 13 - page) }, (_, index) => page + index);
      return {
        numberOfPages: '12',
        transfers: pages.map((ticket) => ({ ticket: String(ticket), details: details?.[ticket - 1] })),
      };
    },
  }).then(
    async (file) => Buffer.from(await new Response(file).arrayBuffer()).toString(),
    () => undefined,
  );
  return { text: await text, requestedPages, progress };
}

/**
 * Drops the header row. Passes undefined through for a failed export.
 */
const parseTicketColumn = (text: string | undefined) =>
  text &&
  parse<string[]>(text)
    .data.map(([ticket]) => ticket)
    .slice(1)
    .join(' ');
const all = '1 2 3 4 5 6 7 8 9 10 11 12';

// Progress counts the pages before the next batch: 6 of 12 is 50%, 11 of 12 is 92%, and 16 is
// capped at 100%.
test.each([
  ['no failure', {}, [1, 6, 11], [50, 92, 100], all],
  ['a later batch fails once', { 6: 1 }, [1, 6, 6, 11], [50, 92, 100], all],
  ['a later batch fails twice', { 6: 2 }, [1, 6, 6], [50], undefined],
  ['the first batch fails', { 1: 1 }, [1], [], undefined],
])(
  'retries each batch of a CSV export once, except for the first batch (%s)',
  async (_case, failures, requestedPages, progress, tickets) => {
    // Copied, because `run` changes the counts.
    const file = await run({ ...failures });
    expect([file.requestedPages, file.progress, parseTicketColumn(file.text)]).toEqual([
      requestedPages,
      progress,
      tickets,
    ]);
  },
);

test('escapes spreadsheet formulas in the CSV export of the transaction history', async () => {
  // The seven kept values and five formulas fill the twelve rows exactly. Further cases would need
  // more pages.
  const kept = ['-1500.00', '-1,500.00', '-12.50 USD', '+0.5', 'Ref "7", part 2', ' - ', undefined as never];
  const formulas = ['=SUM(A1:A9)', '-1+1', '@cmd', '\tx', '-12 and more'];
  const { text } = await run({}, [...kept, ...formulas]);
  expect(text!.startsWith('\ufeffTICKET,DETAILS\r\n1,-1500.00\r\n2,"-1,500.00"\r\n')).toBe(true);
  // Skips the byte order mark.
  const cells = parse<string[]>(text!.slice(1)).data.map(([, details]) => details);
  expect(cells).toEqual(['DETAILS', ...kept.map((cell) => cell ?? ''), ...formulas.map((cell) => `'${cell}`)]);
});
