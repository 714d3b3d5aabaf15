/*
 * Draws an account statement as a PDF, from top to bottom. `buildStatement` supplies the rows and
 * both balances, and the drawing helpers share two variables, the current page and the height `y`
 * on it. Writing text leaves `y` alone, while finishing a row or the column titles moves it down,
 * so the order of calls determines the layout. Page numbers are added last, when the number of
 * pages is known.
 */
import { PDFDocument, type PDFFont, rgb, StandardFonts } from '@cantoo/pdf-lib';
import type { AccountBooks } from '../../broker/accountBooks';
import { formatMoney } from '../../broker/money';
import { buildStatement } from './buildStatement';
import { getTransactionInstrument, getTransactionLabel } from './transactionLabels';

/**
 * Sizes are in PDF points; 595 by 842 is A4 in portrait format.
 */
const [width, height, margin, lineHeight] = [595, 842, 40, 15];

/** Columns with their horizontal position: the right edge for numbers, the left edge for text. */
const columns: [title: string, at: number, isNumber?: boolean][] = [
  ['Time (UTC)', margin],
  ['Ticket', 150],
  ['Type', 225],
  ['Instrument or note', 315],
  ['Amount', 480, true],
  ['Balance', width - margin, true],
];

const textColor = rgb(0.1, 0.12, 0.16);
const secondaryTextColor = rgb(0.45, 0.48, 0.54);

/** The standard PDF fonts support only Western European characters. */
const replaceUnsupportedCharacters = (text: string) => text.replace(/[^\x20-\x7e\xa0-\xff…]/g, '?');

/**
 * Shortens text until it fits, replacing the end with an ellipsis. Each attempt cuts the original
 * text again, so ellipses don't pile up. At least one character stays, even if that is still too
 * wide.
 */
function truncateText(text: string, font: PDFFont, size: number, availableWidth: number) {
  let visibleText = replaceUnsupportedCharacters(text);
  for (let kept = text.length - 1; kept > 0 && font.widthOfTextAtSize(visibleText, size) > availableWidth; kept--)
    visibleText = `${replaceUnsupportedCharacters(text.slice(0, kept)).trimEnd()}…`;
  return visibleText;
}

export interface StatementPdfOptions {
  client: string;
  title: string;
  from: number;
  to: number;
}

/** Creates a PDF statement with the client, account, period, transactions and balances. */
export async function createStatementPdf(
  books: AccountBooks,
  { client, title, from, to }: StatementPdfOptions,
): Promise<Uint8Array> {
  const { opening, closing, rows } = buildStatement(books, from, to);
  const { account } = books;
  const money = (amount: number) => formatMoney(amount, account.currency);
  const file = await PDFDocument.create();
  file.setTitle(`${title}, ${account.id}`);
  // The dates come from the broker's clock, so they match the sandbox's time rather than the
  // computer's.
  file.setCreationDate(new Date(books.broker.now()));
  file.setModificationDate(new Date(books.broker.now()));
  const plain = await file.embedFont(StandardFonts.Helvetica);
  const bold = await file.embedFont(StandardFonts.HelveticaBold);

  let page = file.addPage([width, height]);
  // PDF coordinates start at the bottom left, so `y` shrinks as the text moves down. It is the
  // baseline, and the extra 12 points leave space for the height of the first line.
  let y = height - margin - 12;
  // Numbers are right-aligned by subtracting their width from `x`. The width is measured after
  // replacing characters, because that is the text being drawn.
  const write = (text: string, x: number, { font = plain, size = 9, color = textColor, isNumber = false } = {}) => {
    const visibleText = replaceUnsupportedCharacters(text);
    page.drawText(visibleText, {
      x: isNumber ? x - font.widthOfTextAtSize(visibleText, size) : x,
      y,
      size,
      font,
      color,
    });
  };
  const writeColumnTitles = () => {
    for (const [name, x, isNumber] of columns)
      write(name, x, { font: bold, size: 8, color: secondaryTextColor, isNumber });
    y -= lineHeight;
  };
  const writeRow = (cells: string[], font = plain) => {
    // Starts a new page when `y` falls below 70, which keeps rows clear of the page number at 20.
    // The first page holds 40 rows, from 662.5 down to 77.5, and later ones 48, from 775 down to
    // 70.
    if (y < margin + 2 * lineHeight) {
      page = file.addPage([width, height]);
      y = height - margin - 12;
      writeColumnTitles();
    }
    cells.forEach((text, index) => {
      const [, x, isNumber] = columns[index]!;
      const [, nextX = width, isNextNumber] = columns[index + 1] ?? [];
      // Text may run up to where the next number begins, not just to its column. A note at 315
      // before an empty amount has 480 - 315 - 6 = 159 points, and less by the width of an amount.
      // The size of 9 has to match the default in `write`.
      const end = isNextNumber ? nextX - font.widthOfTextAtSize(cells[index + 1]!, 9) : nextX;
      if (text) write(isNumber ? text : truncateText(text, font, 9, end - x - 6), x, { font, isNumber });
    });
    y -= lineHeight;
  };

  write('TORVEK', margin, { font: bold, size: 14 });
  y -= 1.6 * lineHeight;
  write(title, margin, { font: bold, size: 12 });
  y -= 1.4 * lineHeight;
  const day = (time: number) => new Date(time).toISOString().slice(0, 10);
  // `to` is exclusive, so the last day shown is the one that contains `to - 1`. A period of one
  // day appears as a single date.
  const details = [
    ['Client', client],
    ['Account', `${account.displayName} (${account.id})`],
    ['Currency', account.currency],
    ['Period', day(from) === day(to - 1) ? day(from) : `${day(from)} to ${day(to - 1)}`],
  ];
  for (const [name, value] of details) {
    write(name!, margin, { color: secondaryTextColor });
    write(value!, margin + 70);
    y -= lineHeight;
  }
  y -= lineHeight / 2;
  writeColumnTitles();
  writeRow(['', '', '', 'Opening balance', '', money(opening)], bold);
  for (const { ticket, transaction, balance } of rows) {
    const time = new Date(transaction.creationTime).toISOString().slice(0, 19).replace('T', ' ');
    // Transactions without an instrument, such as payments, show their reference instead.
    const note = getTransactionInstrument(books, transaction) ?? transaction.ref;
    writeRow([time, ticket, getTransactionLabel(transaction), note, money(transaction.amount), money(balance)]);
  }
  if (rows.length === 0) writeRow(['', '', '', 'No transactions in this period', '', '']);
  writeRow(['', '', '', 'Closing balance', '', money(closing)], bold);

  // The total is known only after the last row, so this goes back over the finished pages. It
  // draws on each page directly, because `write` uses the current page and `y`.
  const pages = file.getPages();
  pages.forEach((pdfPage, index) => {
    const text = `Page ${index + 1} of ${pages.length}`;
    pdfPage.drawText(text, {
      x: width - margin - plain.widthOfTextAtSize(text, 8),
      y: margin / 2,
      size: 8,
      font: plain,
      color: secondaryTextColor,
    });
  });
  return file.save();
}
