import { wait } from '~/platform/clock';
import { addJitter } from '~/platform/addJitter';
import { type Language, type MessageTable } from './lang';

/** The table's own text comes first; `more` has what the table lacks or leaves empty. */
const mergeTables = (table: MessageTable = {}, more: MessageTable = {}): MessageTable => {
  const messages: Record<string, string> = { ...more };
  for (const id in table) if (table[id] || !messages[id]) messages[id] = table[id] ?? '';
  return messages;
};

/**
 * A language that is there from the start. Most are never read, so the tables run and are joined for the first who asks;
 * for that each is named by a `require` inside the function, since an import of a whole file runs it at once.
 */
export function language(tables: () => readonly [table: MessageTable, more?: MessageTable]): Language {
  let messages: MessageTable | undefined;
  return {
    get translation() {
      return (messages ??= mergeTables(...tables()));
    },
  };
}

type LoadMessageFile = () => Promise<{ default: MessageTable }>;

/** One lost file would leave a screen half English until it is opened anew. */
const retryDelaysMs = [500, 2000];

const fetchMessageFile = (
  file: LoadMessageFile,
  [ms, ...remainingDelaysMs] = retryDelaysMs,
): ReturnType<LoadMessageFile> =>
  file().catch((error: unknown) => {
    if (ms === undefined) throw error;
    return wait(addJitter(ms)).then(() => fetchMessageFile(file, remainingDelaysMs));
  });

/** A language that a provider fetches when it is needed. Should that fail, English stands in. */
export function lazyLanguage(...files: LoadMessageFile[]): Language {
  let messages: MessageTable = {};
  let loading: Promise<void> | undefined;
  const load = async () => {
    const [table, more] = await Promise.all(files.map((file) => fetchMessageFile(file)));
    messages = mergeTables(table?.default, more?.default);
  };
  return {
    get translation() {
      return messages;
    },
    load: () => (loading ??= load().catch(() => {})),
  };
}
