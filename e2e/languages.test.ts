/*
 * Checks that the funding screens and the portal appear in the selected language and download no
 * other translations. Expected texts are read from the translation files, with English standing in
 * for those that are missing. Which languages were loaded is derived from the names of the scripts
 * that the browser has fetched.
 */
import { type Page } from 'playwright-core';
import funding from '../src/funding-frontend/translations/de.json';
import fundingEnglish from '../src/funding-frontend/translations/en.json';
import hubEnglish from '../src/hub/translations/en.json';
import hub from '../src/hub/translations/ja.json';
import { button } from './support/button';
import { retryUntilSuccess } from './support/retryUntilSuccess';
import { journey } from './support/journey';

const germanMessages: Partial<Record<keyof typeof fundingEnglish, string>> = funding;
const japaneseMessages: Partial<Record<keyof typeof hubEnglish, string>> = hub;
/**
 * `||` falls back to English for an empty translation as well as for a missing one.
 */
const getGermanMessage = (id: keyof typeof fundingEnglish) => germanMessages[id] || fundingEnglish[id];
const getJapaneseMessage = (id: keyof typeof hubEnglish) => japaneseMessages[id] || hubEnglish[id];

/** Returns the languages whose translations have been loaded. English is built in, so it isn't included. */
const getLoadedLanguages = (page: Page) =>
  page.evaluate(() => {
    const files = performance.getEntriesByType('resource').map(({ name }) => name);
    // A script such as "/de-abc.js" yields "de". Other resources yield an empty array, which
    // `flatMap` drops.
    const tags = files.flatMap(
      (name) => /\/(de|es|fr|it|ja|ko|pl|pt|ru|th|vi|zh-CN|zh-TW)-[^/]*\.js$/.exec(name)?.[1] ?? [],
    );
    // A language may have several scripts, so repeated tags are merged.
    return [...new Set(tags)];
  });

journey('the app and the portal load translations only for the selected language', async ({ open, visit }) => {
  const phone = await open('screen=Deposit&account=Practice+USD&language=de');
  await button(phone, getGermanMessage('common.continue').toUpperCase()).click();
  await phone.getByLabel(getGermanMessage('common.amount')).click();
  await phone.keyboard.type('500');
  await button(phone, getGermanMessage('common.continue').toUpperCase()).click();
  await button(phone, getGermanMessage('common.confirm').toUpperCase()).click();
  await phone.getByText(getGermanMessage('deposit.summary.deposit.confirmed')).waitFor();
  // Checked after the last step, so that a language loaded anywhere along the way would be
  // noticed.
  expect(await getLoadedLanguages(phone)).toEqual(['de']);

  const portal = await visit('/portal/reports/statements', { size: 'wide' });
  await portal.getByText(hubEnglish['Generator.header']).waitFor();
  expect(await getLoadedLanguages(portal)).toEqual([]);
  await button(portal, 'Settings').click();
  await portal.getByRole('dialog').getByRole('button', { name: 'Language', exact: true }).click();
  await portal.getByRole('dialog').getByRole('button', { name: '日本語', exact: true }).click();
  await portal.locator('html[lang=ja]').waitFor();
  await portal.getByText(getJapaneseMessage('Generator.header')).waitFor();
  // The list was empty while the portal was in English, so "ja" was loaded because of the user's
  // choice.
  await retryUntilSuccess(async () => expect(await getLoadedLanguages(portal)).toEqual(['ja']));
});
