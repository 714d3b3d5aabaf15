// Implements `import()` in the built page. splitWebBundle.js writes the table `lazyFiles`.

const pendingScripts = new Map();

/** Loads each script only once. Forgets failed scripts, so that "Try again" requests them again. */
function loadScript(name) {
  if (pendingScripts.has(name)) return pendingScripts.get(name);
  const script = document.createElement('script');
  const loaded = new Promise((resolve, reject) => {
    script.addEventListener('load', resolve);
    script.addEventListener('error', () => {
      pendingScripts.delete(name);
      reject(new Error(`${name} could not be loaded`));
    });
  }).finally(() => script.remove());
  pendingScripts.set(name, loaded);
  script.src = `/${name}`;
  document.head.append(script);
  return loaded;
}

module.exports = async function importLazily(moduleId) {
  const { names, filesOf } = globalThis.lazyFiles;
  await Promise.all((filesOf[moduleId] ?? []).map((index) => loadScript(names[index])));
  return require.importAll(moduleId);
};
