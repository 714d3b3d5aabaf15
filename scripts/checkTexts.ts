import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';

type Texts = Record<string, string>;

/** Languages with one form for every number: their tables write `day_0` where others have `day` and `day_plural`. */
const oneForm = new Set(['ja', 'ko', 'th', 'vi', 'zh-CN', 'zh-TW']);

const baseOf = (id: string) => id.replace(/_(0|plural)$/, '');
const placeholdersOf = (text: string) => (text.match(/\{\{\w+\}\}|\{\w+\}/g) ?? []).toSorted().join(' ');
const hasStrayBrace = (text: string) => /[{}]/.test(text.replace(/\{\{\w+\}\}|\{\w+\}/g, ''));

/** The engine's codes. A language without a table of its own shows them in English. */
const isCode = (id: string) => /^[A-Z]/.test(id);

/** What is wrong with the texts under a source folder, one line each, with file and id. */
export function checkTexts(source: string) {
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).toSorted();
  const faults: string[] = [];
  const report = (file: string, id: string, fault: string) =>
    faults.push(`${relative(dirname(source), file)}: "${id}" ${fault}`);

  const read = (file: string): Texts => {
    if (!existsSync(file)) return {};
    const written = readFileSync(file, 'utf8');
    const texts = JSON.parse(written) as Texts;
    const ids = Object.keys(texts);
    const misplaced = ids.find((id, index) => index > 0 && id < (ids[index - 1] ?? ''));
    if (misplaced) report(file, misplaced, 'stands in the wrong place: ids are in code-unit order');
    // The reader of JSON keeps the last of two rows with one id and says nothing.
    const twice = [...written.matchAll(/^\s*"(.*?)":/gm)]
      .map(([, id = '']) => id)
      .find((id, i, all) => all[i - 1] === id);
    if (twice) report(file, twice, 'stands there twice');
    return texts;
  };

  /** Per package, the ids of its English texts. */
  const known = new Map<string, Set<string>>();

  for (const folder of files.filter((file) => /(^|\/)en\.json$/.test(file) && !/\/more\//.test(file)).map(dirname)) {
    const path = (name: string) => join(source, folder, `${name}.json`);
    const table = read(path('en'));
    const moreEnglish = read(path('more/en'));
    const english: Texts = { ...moreEnglish, ...table };
    for (const [id, text] of Object.entries(english))
      if (!text) report(path(id in table ? 'en' : 'more/en'), id, 'has no English text');

    const top = folder.split(sep)[0] ?? '';
    known.set(top, new Set([...(known.get(top) ?? []), ...Object.keys(english).flatMap((id) => [id, baseOf(id)])]));

    const tags = files.filter(
      (file) => [folder, join(folder, 'more')].includes(dirname(file)) && file.endsWith('.json'),
    );
    for (const tag of new Set(tags.map((file) => file.slice(file.lastIndexOf(sep) + 1, -'.json'.length)))) {
      const own = tag === 'en' ? table : read(path(tag));
      const more = tag === 'en' ? moreEnglish : read(path(`more/${tag}`));
      const hasTable = existsSync(path(tag));
      const ids = new Set([...Object.keys(own), ...Object.keys(more)]);

      for (const id of Object.keys(english)) {
        const forms = oneForm.has(tag) ? [id, baseOf(id), `${baseOf(id)}_0`] : [id];
        if (hasTable && id in table && !forms.some((form) => form in own)) report(path(tag), id, 'is missing');
        else if (tag !== 'en' && !forms.some((form) => own[form] || more[form]) && (hasTable || !isCode(id)))
          report(path(`more/${tag}`), id, 'has no text in this language');
      }

      for (const id of ids) {
        const file = path(id in more ? `more/${tag}` : tag);
        const text = more[id] || own[id] || '';
        const counterpart = english[id] ?? english[baseOf(id)];
        if (own[id] && more[id]) report(file, id, 'is never shown: the table has a text already');
        if (counterpart === undefined) report(file, id, 'is no English id');
        else if (text && placeholdersOf(text) !== placeholdersOf(counterpart))
          report(
            file,
            id,
            `has the placeholders "${placeholdersOf(text)}", in English "${placeholdersOf(counterpart)}"`,
          );
        if (hasStrayBrace(text)) report(file, id, 'has a stray brace');
      }
    }
  }

  // The compiler knows the ids of all packages; here each uses only its own and the design system's.
  for (const file of files.filter((name) => /(?<!\.test)\.tsx?$/.test(name))) {
    const own = known.get(file.split(sep)[0] ?? '');
    for (const [, id = ''] of readFileSync(join(source, file), 'utf8').matchAll(/\blang\(\s*'([^']+)'/g))
      if (own && !own.has(id) && !known.get('design-system')?.has(id))
        report(join(source, file), id, 'has no text here');
  }
  return faults;
}
