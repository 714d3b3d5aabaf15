import { readFile } from 'node:fs/promises';
import { parse } from 'papaparse';
import type { Page } from 'playwright-core';
import { readPdfLines } from '../../sandbox/hub/statements/readPdfLines';

/** What a press saves: the file's name and its bytes. */
async function saveDownload(page: Page, press: () => Promise<void>) {
  const [file] = await Promise.all([page.waitForEvent('download'), press()]);
  return { name: file.suggestedFilename(), bytes: await readFile(await file.path()) };
}

/** A saved PDF, with its lines. */
export async function downloadPdf(page: Page, press: () => Promise<void>) {
  const { name, bytes } = await saveDownload(page, press);
  return { name, lines: await readPdfLines(bytes) };
}

/** A saved CSV file, with its rows by the titles of the columns. */
export async function downloadCsv(page: Page, press: () => Promise<void>) {
  const { name, bytes } = await saveDownload(page, press);
  // Before the titles stands the mark by which spreadsheets know the encoding.
  const { data } = parse<Record<string, string>>(bytes.toString().slice(1), { header: true });
  return { name, rows: data };
}
