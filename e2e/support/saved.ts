import { readFile } from 'node:fs/promises';
import { parse } from 'papaparse';
import type { Page } from 'playwright-core';
import { readPdf } from '../../sandbox/hub/statements/readPdf';

/** What a press saves: the file's name and its bytes. */
async function saved(page: Page, press: () => Promise<void>) {
  const [file] = await Promise.all([page.waitForEvent('download'), press()]);
  return { name: file.suggestedFilename(), bytes: await readFile(await file.path()) };
}

/** A saved PDF, with its lines. */
export async function savedPdf(page: Page, press: () => Promise<void>) {
  const { name, bytes } = await saved(page, press);
  return { name, lines: await readPdf(bytes) };
}

/** A saved CSV file, with its rows by the titles of the columns. */
export async function savedRows(page: Page, press: () => Promise<void>) {
  const { name, bytes } = await saved(page, press);
  // Before the titles stands the mark by which spreadsheets know the encoding.
  const { data } = parse<Record<string, string>>(bytes.toString().slice(1), { header: true });
  return { name, rows: data };
}
