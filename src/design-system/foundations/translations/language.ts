import { wait } from '~/platform/clock';
import { spread } from '~/platform/spread';
import { type Language, type Texts } from './lang';

/** The table's own text comes first; `more` has what the table lacks or leaves empty. */
const join = (table: Texts = {}, more: Texts = {}): Texts => {
  const texts: Record<string, string> = { ...more };
  for (const id in table) if (table[id] || !texts[id]) texts[id] = table[id] ?? '';
  return texts;
};

/**
 * A language that is there from the start. Most are never read, so the tables run and are joined for the first who asks;
 * for that each is named by a `require` inside the function, since an import of a whole file runs it at once.
 */
export function language(tables: () => readonly [table: Texts, more?: Texts]): Language {
  let texts: Texts | undefined;
  return {
    get translation() {
      return (texts ??= join(...tables()));
    },
  };
}

type File = () => Promise<{ default: Texts }>;

/** One lost file would leave a screen half English until it is opened anew. */
const waitsBeforeRepeat = [500, 2000];

const fetchFile = (file: File, [ms, ...later] = waitsBeforeRepeat): ReturnType<File> =>
  file().catch((error: unknown) => {
    if (ms === undefined) throw error;
    return wait(spread(ms)).then(() => fetchFile(file, later));
  });

/** A language that a provider fetches when it is needed. Should that fail, English stands in. */
export function lateLanguage(...files: File[]): Language {
  let texts: Texts = {};
  let loading: Promise<void> | undefined;
  const load = async () => {
    const [table, more] = await Promise.all(files.map((file) => fetchFile(file)));
    texts = join(table?.default, more?.default);
  };
  return {
    get translation() {
      return texts;
    },
    load: () => (loading ??= load().catch(() => {})),
  };
}
