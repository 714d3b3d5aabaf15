// What `import()` calls in the built page. The table `lateFiles` is written by splitForBrowser.js.

const loading = new Map();

/** A file that failed is forgotten, so that "Try again" asks for it anew. */
function loadFile(name) {
  if (loading.has(name)) return loading.get(name);
  const script = document.createElement('script');
  const loaded = new Promise((resolve, reject) => {
    script.addEventListener('load', resolve);
    script.addEventListener('error', () => {
      loading.delete(name);
      reject(new Error(`${name} could not be loaded`));
    });
  }).finally(() => script.remove());
  loading.set(name, loaded);
  script.src = `/${name}`;
  document.head.append(script);
  return loaded;
}

module.exports = async function importLate(moduleId) {
  const { names, filesOf } = globalThis.lateFiles;
  await Promise.all((filesOf[moduleId] ?? []).map((index) => loadFile(names[index])));
  return require.importAll(moduleId);
};
