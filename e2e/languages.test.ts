import { type Page } from 'playwright-core';
import funding from '../src/funding-frontend/translations/de.json';
import fundingEnglish from '../src/funding-frontend/translations/en.json';
import hubEnglish from '../src/hub/translations/en.json';
import hub from '../src/hub/translations/ja.json';
import { button } from './support/button';
import { eventually } from './support/eventually';
import { journey } from './support/journey';

const german: Partial<Record<keyof typeof fundingEnglish, string>> = funding;
const japanese: Partial<Record<keyof typeof hubEnglish, string>> = hub;
const inGerman = (id: keyof typeof fundingEnglish) => german[id] || fundingEnglish[id];
const inJapanese = (id: keyof typeof hubEnglish) => japanese[id] || hubEnglish[id];

/** The languages whose texts have come, beside English, which is part of the code. */
const loadedLanguages = (page: Page) =>
  page.evaluate(() => {
    const files = performance.getEntriesByType('resource').map(({ name }) => name);
    const tags = files.flatMap(
      (name) => /\/(de|es|fr|it|ja|ko|pl|pt|ru|th|vi|zh-CN|zh-TW)-[^/]*\.js$/.exec(name)?.[1] ?? [],
    );
    return [...new Set(tags)];
  });

journey(
  'a customer pays in in German on the phone, then reads statements in Japanese in the portal',
  async ({ open, visit }) => {
    const phone = await open('screen=Deposit&account=Practice+USD&language=de');
    await button(phone, inGerman('common.continue').toUpperCase()).click();
    await phone.getByLabel(inGerman('common.amount')).click();
    await phone.keyboard.type('500');
    await button(phone, inGerman('common.continue').toUpperCase()).click();
    await button(phone, inGerman('common.confirm').toUpperCase()).click();
    await phone.getByText(inGerman('deposit.summary.deposit.confirmed')).waitFor();
    expect(await loadedLanguages(phone)).toEqual(['de']);

    const portal = await visit('/portal/reports/statements', { size: 'wide' });
    await portal.getByText(hubEnglish['Generator.header']).waitFor();
    expect(await loadedLanguages(portal)).toEqual([]);
    await button(portal, 'Settings').click();
    await portal.getByRole('dialog').getByRole('button', { name: 'Language', exact: true }).click();
    await portal.getByRole('dialog').getByRole('button', { name: '日本語', exact: true }).click();
    await portal.locator('html[lang=ja]').waitFor();
    await portal.getByText(inJapanese('Generator.header')).waitFor();
    await eventually(async () => expect(await loadedLanguages(portal)).toEqual(['ja']));
  },
);
