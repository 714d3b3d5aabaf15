/**
 * In characters. Shared code that is smaller is copied into each file that needs it, because that costs less than
 * another request.
 */
const MIN_CHUNK_SIZE = 4000;

/**
 * Decides which modules share a file, and which files each `import()` loads, so that it gets everything it needs and
 * nothing else.
 *
 * @param {string} main
 * @param {Map<string, { eager: string[], lazy: string[], size: number }>} imports What each module imports directly
 * (`eager`) and with `import()` (`lazy`).
 * @returns {{ modules: string[], requiredBy: string[] }[]} The first file contains `main`.
 */
module.exports = function planChunks(main, imports) {
  const entries = new Set([main, ...[...imports.values()].flatMap(({ lazy }) => lazy)]);
  const needs = new Map([...entries].map((entry) => [entry, getStaticDependencies(entry, imports)]));
  const loaded = findLoadedModules(main, needs, imports);

  const files = new Map();
  for (const module of new Set([main, ...imports.keys()])) {
    const requiredBy = [...loaded.keys()].filter(
      (entry) => needs.get(entry).has(module) && !loaded.get(entry).has(module),
    );
    const key = requiredBy.join();
    if (!files.has(key)) files.set(key, { modules: [], requiredBy });
    files.get(key).modules.push(module);
  }
  return copySmallChunks([...files.values()], imports);
};

/**
 * Copies code that is too small for a separate file into a file of each entry that needs it. The page uses the first
 * copy.
 */
function copySmallChunks(files, imports) {
  const getSize = ({ modules }) => modules.reduce((sum, module) => sum + imports.get(module).size, 0);
  const isSmall = (file) => file.requiredBy.length > 1 && getSize(file) < MIN_CHUNK_SIZE;
  const chunks = files.filter((file) => !isSmall(file));
  const ownFiles = new Map(
    chunks.flatMap((file) => (file.requiredBy.length === 1 ? [[file.requiredBy[0], file]] : [])),
  );
  for (const { modules, requiredBy } of files.filter(isSmall))
    for (const entry of requiredBy) {
      if (!ownFiles.has(entry)) {
        ownFiles.set(entry, { modules: [], requiredBy: [entry] });
        chunks.push(ownFiles.get(entry));
      }
      ownFiles.get(entry).modules.push(...modules);
    }
  return chunks;
}

function getStaticDependencies(entry, imports) {
  const found = new Set([entry]);
  for (const module of found) for (const other of imports.get(module).eager) found.add(other);
  return found;
}

/** Returns the modules that are already loaded before each entry, no matter how the entry is reached. */
function findLoadedModules(main, needs, imports) {
  const loaded = new Map([[main, new Set()]]);
  const pending = [main];
  for (const entry of pending) {
    const newModules = [...needs.get(entry)].filter((module) => !loaded.get(entry).has(module));
    const modulesAfterEntry = new Set([...loaded.get(entry), ...newModules]);
    for (const next of new Set([...needs.get(entry)].flatMap((module) => imports.get(module).lazy))) {
      const previouslyLoaded = loaded.get(next);
      const alwaysLoaded = previouslyLoaded
        ? new Set([...previouslyLoaded].filter((module) => modulesAfterEntry.has(module)))
        : modulesAfterEntry;
      if (alwaysLoaded.size === previouslyLoaded?.size) continue;
      loaded.set(next, alwaysLoaded);
      pending.push(next);
    }
  }
  return loaded;
}
