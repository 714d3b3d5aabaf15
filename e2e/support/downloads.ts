import { readFile } from 'node:fs/promises';
import { parse } from 'papaparse';
import type { Page } from 'playwright-core';
import { readPdfLines } from '../../sandbox/hub/statements/readPdfLines';

/** Returns the name and content of the file that a click downloads. */
async function saveDownload(page: Page, press: () => Promise<void>) {
  const [file] = await Promise.all([page.waitForEvent('download'), press()]);
  return { name: file.suggestedFilename(), bytes: await readFile(await file.path()) };
}

/** Downloads a PDF file and returns its name and lines. */
export async function downloadPdf(page: Page, press: () => Promise<void>) {
  const { name, bytes } = await saveDownload(page, press);
  return { name, lines: await readPdfLines(bytes) };
}

/** Downloads a CSV file and returns its name and rows. Each row is keyed by column title. */
export async function downloadCsv(page: Page, press: () => Promise<void>) {
  const { name, bytes } = await saveDownload(page, press);
  // Skips the byte order mark, which tells spreadsheets the encoding.
  const { data } = parse<Record<string, string>>(bytes.toString().slice(1), { header: true });
  return { name, rows: data };
}
