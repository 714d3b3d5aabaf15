import { wait } from '~/platform/clock';
import { addJitter } from '~/platform/addJitter';
import { type Language, type MessageTable } from './lang';

/** Merges two tables. `more` provides messages that are missing or empty in `table`. */
const mergeTables = (table: MessageTable = {}, more: MessageTable = {}): MessageTable => {
  const messages: Record<string, string> = { ...more };
  for (const id in table) if (table[id] || !messages[id]) messages[id] = table[id] ?? '';
  return messages;
};

/**
 * Creates a language that is available synchronously. Most languages are never used, so the tables are loaded and
 * merged on first access. This requires a `require` inside a function, because an import would load the file
 * immediately.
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

/**
 * Delays before the retries, in milliseconds. Without retries, a single failed request would leave a screen partly in
 * English until it is reopened.
 */
const retryDelaysMs = [500, 2000];

const fetchMessageFile = (
  file: LoadMessageFile,
  [ms, ...remainingDelaysMs] = retryDelaysMs,
): ReturnType<LoadMessageFile> =>
  file().catch((error: unknown) => {
    if (ms === undefined) throw error;
    return wait(addJitter(ms)).then(() => fetchMessageFile(file, remainingDelaysMs));
  });

/** Creates a language that a provider loads on demand. Falls back to English if loading fails. */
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
