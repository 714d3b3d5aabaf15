/*
 * Compares the translation tables below a source folder with their English counterparts, then
 * compares the message IDs used in code with those tables. The first pass visits each folder that
 * has an `en.json`, checks its languages, and fills two maps by package; the second pass over the
 * code reads these maps, so it has to come last. Packages with a rule get stricter checks on which
 * languages need which texts, and on English defaults in code. Errors are collected in one list
 * instead of being thrown, though a table that isn't valid JSON still makes the run fail.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative, sep } from 'node:path';
import { CAREDESK } from '../src/funding-frontend/core/settings/careDesk';
import { translationPackages, type TranslationRules, translationRules } from './translationRules';

type Translations = Record<string, string>;

/** Languages without separate plural forms. They use `day_0` instead of `day` and `day_plural`. */
const languagesWithoutPlurals = new Set(['ja', 'ko', 'th', 'vi', 'zh-CN', 'zh-TW']);

/**
 * Turns `day_plural` and `day_0` into `day`, and leaves other IDs unchanged.
 */
const removePluralSuffix = (id: string) => id.replace(/_(0|plural)$/, '');
/** Returns each placeholder once, because a translation may repeat one. */
const getPlaceholders = (text: string) => [...new Set(text.match(/\{\{\w+\}\}|\{\w+\}/g))].toSorted().join(' ');
/**
 * The pattern must end in a word character, so a full stop after an address at the end of a
 * sentence isn't counted as part of it.
 */
const getEmailAddresses = (text: string) => [...new Set(text.match(/[\w.]+@[\w.]*\w/g))].toSorted().join(' ');
/**
 * Complete placeholders are removed first, so any brace left over is unpaired or malformed: `Hallo
 * {{name}}}` leaves one `}`.
 */
const hasStrayBrace = (text: string) => /[{}]/.test(text.replace(/\{\{\w+\}\}|\{\w+\}/g, ''));

/**
 * Whether an ID is a trading engine code. Languages without their own translation table show these messages in English.
 */
const isEngineCode = (id: string) => /^[A-Z]/.test(id);

/**
 * Has one capture group for single quotes and one for double quotes, of which at most one is
 * filled. A backslash is consumed together with the next character, so an escaped quote doesn't
 * end the string.
 */
const quotedStringPattern = /(?:'((?:[^'\\]|\\.)*)'|"((?:[^"\\]|\\.)*)")/.source;
/** Patterns for `message('id')`, `message('id', 'English')` and `{ id: 'id', defaultMessage: 'English' }`. */
const messagePatterns = [
  new RegExp(`\\bmessage\\(\\s*'([^']+)'(?:,\\s*${quotedStringPattern})?`, 'g'),
  new RegExp(`\\bid: '([^']+)',\\s*defaultMessage: ${quotedStringPattern}`, 'g'),
];

const toForwardSlashes = (path: string) => path.replaceAll(sep, '/');

/** Returns one line for each translation error below a source folder, with the file and the message ID. */
export function checkTranslations(
  source: string,
  rules: Readonly<Record<string, TranslationRules>> = translationRules,
) {
  // Sorted so that errors come out in the same order on every run.
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).toSorted();
  const errors: string[] = [];
  const report = (file: string, id: string, error: string) =>
    errors.push(`${toForwardSlashes(relative(dirname(source), file))}: "${id}" ${error}`);

  // A missing file counts as an empty table. Where the difference matters, the caller checks for
  // the file itself.
  const read = (file: string): Translations => {
    if (!existsSync(file)) return {};
    const fileContent = readFileSync(file, 'utf8');
    const texts = JSON.parse(fileContent) as Translations;
    const ids = Object.keys(texts);
    // Finds the first ID that is smaller than the one before it, so a file gets at most one error
    // about its order.
    const misplacedId = ids.find((id, index) => index > 0 && id < (ids[index - 1] ?? ''));
    if (misplacedId) report(file, misplacedId, 'is out of order. IDs must be sorted by code unit');
    // If an ID occurs twice, `JSON.parse` silently keeps the last value.
    const duplicateId = [...fileContent.matchAll(/^\s*"(.*?)":/gm)]
      .map(([, id = '']) => id)
      .find((id, i, all) => all[i - 1] === id);
    if (duplicateId) report(file, duplicateId, 'is duplicated');
    return texts;
  };

  /** IDs of the English messages, by package. */
  const idsByPackage = new Map<string, Set<string>>();
  /** English messages by package. Only includes packages whose code also contains the English text as a default. */
  const messagesByPackage = new Map<string, { english: Translations; rule: TranslationRules }>();

  const folders = files.filter((file) => basename(file) === 'en.json').map(dirname);
  // `more/en.json` belongs to the folder above it and is read there, so `more` must not be treated
  // as a folder of its own.
  for (const folder of folders.filter((name) => basename(name) !== 'more')) {
    const path = (name: string) => join(source, folder, `${name}.json`);
    const table = read(path('en'));
    const moreEnglish = read(path('more/en'));
    // If both English files have an ID, the main table wins.
    const english: Translations = { ...moreEnglish, ...table };
    for (const [id, text] of Object.entries(english))
      if (!text) report(path(id in table ? 'en' : 'more/en'), id, 'has no English text');

    const packageName = folder.split(sep)[0] ?? '';
    // Several folders can share a package, so their IDs are merged. The ID without its suffix is
    // added too, because code asks for `day` and passes a count.
    idsByPackage.set(
      packageName,
      new Set([
        ...(idsByPackage.get(packageName) ?? []),
        ...Object.keys(english).flatMap((id) => [id, removePluralSuffix(id)]),
      ]),
    );

    // Rules are looked up by the whole folder path, but the maps use only its first part as the
    // key.
    const rule = rules[toForwardSlashes(folder)];
    if (rule)
      messagesByPackage.set(packageName, {
        rule,
        english: { ...messagesByPackage.get(packageName)?.english, ...english },
      });

    const tags = files
      .filter((file) => [folder, join(folder, 'more')].includes(dirname(file)) && file.endsWith('.json'))
      .map((file) => file.slice(file.lastIndexOf(sep) + 1, -'.json'.length));
    // Languages named in the rule are included even if they have no file. Their tables then read
    // as empty, and each required ID is reported instead of the language being skipped.
    for (const tag of new Set([
      ...tags,
      ...(rule?.completeLanguages ?? []),
      ...(rule?.partialLanguages?.languages ?? []),
    ])) {
      // The English files were read above. Reading them again would report their order and
      // duplicate errors twice.
      const translations = tag === 'en' ? table : read(path(tag));
      const additionalTranslations = tag === 'en' ? moreEnglish : read(path(`more/${tag}`));
      const hasTable = existsSync(path(tag));
      const ids = new Set([...Object.keys(translations), ...Object.keys(additionalTranslations)]);

      const requiredIds = rule?.partialLanguages?.languages.includes(tag)
        ? rule.partialLanguages.ids
        : Object.keys(english);
      if (rule && tag !== 'en') {
        // For these packages only the main table counts. A required ID needs a text there, and any
        // other ID may be present only if its text is empty.
        const idsWithText = new Set(requiredIds.filter((id) => !rule.untranslatedIds[tag]?.includes(id)));
        for (const id of idsWithText)
          if (!translations[id]) report(path(tag), id, 'has no translation in this language');
        for (const id in translations)
          if (translations[id] && !idsWithText.has(id))
            report(path(tag), id, 'must not have a translation in this language');
      }

      for (const id of rule ? [] : requiredIds) {
        // For Japanese, `day_plural` is satisfied by `day_plural`, `day` or `day_0`. Other
        // languages need the exact ID.
        const forms = languagesWithoutPlurals.has(tag)
          ? [id, removePluralSuffix(id), `${removePluralSuffix(id)}_0`]
          : [id];
        // An ID from the main English table must also be a key in the language's main table, even
        // if its text is empty and the real text is in `more`. Only then is a text required, from
        // either file. Without a main table, engine codes are exempt.
        if (hasTable && id in table && !forms.some((form) => form in translations)) report(path(tag), id, 'is missing');
        else if (
          tag !== 'en' &&
          !forms.some((form) => translations[form] || additionalTranslations[form]) &&
          (hasTable || !isEngineCode(id))
        )
          report(path(`more/${tag}`), id, 'has no translation in this language');
      }

      // The checks above start from the English IDs; this loop starts from the translated ones,
      // and so finds IDs that English lacks.
      for (const id of ids) {
        const file = path(id in additionalTranslations ? `more/${tag}` : tag);
        const text = additionalTranslations[id] || translations[id] || '';
        // `day_0` has no English row of its own, so it is compared with `day`.
        const counterpart = english[id] ?? english[removePluralSuffix(id)];
        if (translations[id] && additionalTranslations[id])
          report(file, id, 'is never displayed, because the main table already has a translation');
        if (counterpart === undefined) report(file, id, "doesn't exist in English");
        else if (text && getPlaceholders(text) !== getPlaceholders(counterpart))
          report(
            file,
            id,
            `has the placeholders "${getPlaceholders(text)}" instead of "${getPlaceholders(counterpart)}"`,
          );
        else if (text && getEmailAddresses(text) !== getEmailAddresses(counterpart))
          report(file, id, `contains "${getEmailAddresses(text)}" instead of "${getEmailAddresses(counterpart)}"`);
        // The addresses are already unique, so removing the permitted one leaves an empty string
        // unless there are others.
        if (rule && getEmailAddresses(text).replace(CAREDESK, ''))
          report(file, id, `contains an email address other than ${CAREDESK}`);
        if (hasStrayBrace(text)) report(file, id, 'has a stray brace');
      }
    }
  }

  // The compiler accepts the message IDs of all packages. However, each package may only use its own messages and the
  // design system's messages.
  for (const file of files.filter((name) => /(?<!\.test)\.tsx?$/.test(name))) {
    const packageName = file.split(sep)[0] ?? '';
    const code = readFileSync(join(source, file), 'utf8');
    const packageIds = idsByPackage.get(packageName);
    // Only IDs written as a single-quoted literal are found; computed ones aren't checked. A
    // package without tables may use only the design system's messages.
    for (const [, id = ''] of code.matchAll(/\b(?:lang|create\w*Header)\(\s*'([^']+)'/g))
      if (!packageIds?.has(id) && !idsByPackage.get('design-system')?.has(id))
        report(join(source, file), id, 'has no English message in this package');

    // A package can be mapped to another one whose messages it uses; otherwise it uses its own.
    // Without a rule, the loop below has nothing to go through.
    const { english, rule } = messagesByPackage.get(translationPackages[packageName] ?? packageName) ?? {};
    for (const [, id = '', plain, withApostrophe] of rule
      ? messagePatterns.flatMap((form) => [...code.matchAll(form)])
      : []) {
      // Undefined if the call has no default text, which skips the comparison. Escapes are
      // resolved first, so `It\'s` in code equals `It's` in the table.
      const text = (plain ?? withApostrophe)?.replace(/\\(.)/g, '$1');
      const row = english?.[id];
      if (row === undefined && !rule?.idsOnlyInCode.includes(id))
        report(join(source, file), id, 'has no English message in this package');
      else if (text && row && text !== row && !rule?.idsWithOtherDefaults.includes(id))
        report(join(source, file), id, 'has a different English text in the table');
    }
  }
  return errors;
}
