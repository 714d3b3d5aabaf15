/*
 * Lays out a statement from `statementOf` on A4 pages and returns the bytes of the PDF. The
 * closures in `statementPdf` work like a typewriter: `write` prints at the current height, and
 * `row` and `heads` then feed the paper by one line. `row` also changes the page when the current
 * one is full, so code that prints after it must not hold on to the earlier page. The footers come
 * last, in a separate pass.
 */
import { PDFDocument, type PDFFont, rgb, StandardFonts } from '@cantoo/pdf-lib';
import type { Books } from '../../broker/books';
import { moneyText } from '../../broker/money';
import { statementOf } from './statementOf';
import { instrumentOf, typeOf } from './wording';

/**
 * In points. `line` is the distance between baselines, so the 9-point text has some space around
 * it.
 */
const [width, height, margin, line] = [595, 842, 40, 15];

/** Where each column begins, or for a figure ends. */
const columns: [title: string, at: number, isFigure?: boolean][] = [
  ['Time (UTC)', margin],
  ['Ticket', 150],
  ['Type', 225],
  ['Instrument or note', 315],
  ['Amount', 480, true],
  ['Balance', width - margin, true],
];

const ink = rgb(0.1, 0.12, 0.16);
const faint = rgb(0.45, 0.48, 0.54);

/** The standard fonts know only the signs of western Europe. */
const printable = (text: string) => text.replace(/[^\x20-\x7e\xa0-\xff…]/g, '?');

/**
 * Drops one character at a time from the end and measures again with the ellipsis included.
 * `trimEnd` avoids a gap before the ellipsis: cutting "Bank transfer" after five characters gives
 * "Bank…". Text that fits is returned without one.
 */
function cut(text: string, font: PDFFont, size: number, room: number) {
  let shown = printable(text);
  for (let kept = text.length - 1; kept > 0 && font.widthOfTextAtSize(shown, size) > room; kept--)
    shown = `${printable(text.slice(0, kept)).trimEnd()}…`;
  return shown;
}

export interface StatementOrder {
  client: string;
  title: string;
  from: number;
  to: number;
}

/** A statement as a file: who, which account and when, each transaction with the balance after it, and both balances. */
export async function statementPdf(books: Books, { client, title, from, to }: StatementOrder): Promise<Uint8Array> {
  // The rows aren't limited to a page of results, so the file covers the whole period.
  const { opening, closing, rows } = statementOf(books, from, to);
  const { account } = books;
  const money = (amount: number) => moneyText(amount, account.currency);
  const file = await PDFDocument.create();
  file.setTitle(`${title}, ${account.id}`);
  file.setCreationDate(new Date(books.bank.now()));
  file.setModificationDate(new Date(books.bank.now()));
  const plain = await file.embedFont(StandardFonts.Helvetica);
  const bold = await file.embedFont(StandardFonts.HelveticaBold);

  // Both are reassigned in `row`, and `write` reads them at each call, so text lands on the newest
  // page.
  let page = file.addPage([width, height]);
  let y = height - margin - 12;
  const write = (text: string, x: number, { font = plain, size = 9, color = ink, isFigure = false } = {}) => {
    const shown = printable(text);
    page.drawText(shown, { x: isFigure ? x - font.widthOfTextAtSize(shown, size) : x, y, size, font, color });
  };
  // Moves down one line itself, so a row can follow directly.
  const heads = () => {
    for (const [name, x, isFigure] of columns) write(name, x, { font: bold, size: 8, color: faint, isFigure });
    y -= line;
  };
  const row = (texts: string[], font = plain) => {
    // Checked before drawing, so a row is never split and a new page is added only when there is
    // something to put on it. The column titles are repeated there.
    if (y < margin + 2 * line) {
      page = file.addPage([width, height]);
      y = height - margin - 12;
      heads();
    }
    texts.forEach((text, index) => {
      const [, x, isFigure] = columns[index]!;
      // The last column has no successor, so its limit falls back to the page width.
      const [, at = width, isBeforeFigure] = columns[index + 1] ?? [];
      const next = isBeforeFigure ? at - font.widthOfTextAtSize(texts[index + 1]!, 9) : at;
      // Empty cells are skipped, which leaves no empty fragments in the file. Figures are never
      // cut, since a shortened amount would be misleading; the text before them gives way instead.
      if (text) write(isFigure ? text : cut(text, font, 9, next - x - 6), x, { font, isFigure });
    });
    y -= line;
  };

  write('TORVEK', margin, { font: bold, size: 14 });
  y -= 1.6 * line;
  write(title, margin, { font: bold, size: 12 });
  y -= 1.4 * line;
  const day = (time: number) => new Date(time).toISOString().slice(0, 10);
  const facts = [
    ['Client', client],
    ['Account', `${account.displayName} (${account.id})`],
    ['Currency', account.currency],
    ['Period', day(from) === day(to - 1) ? day(from) : `${day(from)} to ${day(to - 1)}`],
  ];
  for (const [name, value] of facts) {
    write(name!, margin, { color: faint });
    write(value!, margin + 70);
    y -= line;
  }
  y -= line / 2;
  heads();
  row(['', '', '', 'Opening balance', '', money(opening)], bold);
  for (const { ticket, transaction, balance } of rows) {
    const time = new Date(transaction.creationTime).toISOString().slice(0, 19).replace('T', ' ');
    const note = instrumentOf(books, transaction) ?? transaction.ref;
    row([time, ticket, typeOf(transaction), note, money(transaction.amount), money(balance)]);
  }
  // Keeps an empty period from looking like an incomplete file. Both balances are still printed
  // around this line.
  if (rows.length === 0) row(['', '', '', 'No transactions in this period', '', '']);
  row(['', '', '', 'Closing balance', '', money(closing)], bold);

  // Needs the final page count, so it has to run after the closing balance, which may itself start
  // a new page.
  const pages = file.getPages();
  pages.forEach((one, index) => {
    const text = `Page ${index + 1} of ${pages.length}`;
    one.drawText(text, {
      x: width - margin - plain.widthOfTextAtSize(text, 8),
      y: margin / 2,
      size: 8,
      font: plain,
      color: faint,
    });
  });
  return file.save();
}
