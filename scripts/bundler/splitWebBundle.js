/**
 * Wraps Expo's serializer and replaces its scripts with files that follow the plan of
 * `planChunks`. `getModuleImports` turns Metro's graph into the planner's input, and each planned
 * file becomes a `Chunk`. All chunks are named before any is serialized, because serializing needs
 * the names of the others. The first file starts with the table `lazyFiles`, in which
 * importLazily.js looks up the scripts for an `import()`.
 */
const { Chunk } = require('@expo/metro-config/build/serializer/serializeChunks');
const planChunks = require('./planChunks');

/**
 * Splits the web build into files as decided by `planChunks`. Expo itself puts everything that two `import()` calls
 * share into one file that every screen loads. This can be removed when Expo no longer does that.
 */
module.exports = function splitWebBundle(expoSerializer) {
  return Object.assign(async (main, preModules, graph, options) => {
    const { serializerOptions } = options;
    if (!serializerOptions?.splitChunks) return expoSerializer(main, preModules, graph, options);

    // With splitting turned off, Expo puts the app into a single script. That script and its
    // source map are dropped below, and only the other artifacts and the assets are kept.
    const singleFileOptions = { ...options, serializerOptions: { ...serializerOptions, splitChunks: false } };
    const { artifacts, assets } = await expoSerializer(main, preModules, graph, singleFileOptions);
    const scripts = await createChunkScripts(main, preModules, graph, singleFileOptions);
    return { assets, artifacts: [...scripts, ...artifacts.filter(({ type }) => type !== 'js' && type !== 'map')] };
  }, expoSerializer);
};

async function createChunkScripts(main, preModules, graph, options) {
  const files = planChunks(main, getModuleImports(graph)).map(({ modules, requiredBy }) => {
    // The planner puts `main` at the start of its first file, so comparing the first module is
    // enough.
    const isMain = modules[0] === main;
    const name = requiredBy.length === 1 ? requiredBy[0] : '/shared.js';
    const content = new Set(modules.map((path) => graph.dependencies.get(path)));
    const chunk = new Chunk(name, content, graph, options, false, !isMain);
    // Modules that must run before the app belong only in the file that the page loads first.
    if (isMain) chunk.preModules = new Set(preModules);
    return { chunk, requiredBy, filename: getChunkFilename(chunk, chunk.getStableChunkSource({})) };
  });
  const [first, ...others] = files;

  const filesOf = {};
  // The index counts from 0 without the main file, so it matches the position in `names`. If the
  // other files are required by `a`, by `b`, and by both, the table gives [0, 2] for `a` and [1,
  // 2] for `b`.
  for (const [index, { requiredBy }] of others.entries())
    for (const entry of requiredBy) (filesOf[options.createModuleId(entry)] ??= []).push(index);
  const table = `globalThis.lazyFiles=${JSON.stringify({ names: others.map(({ filename }) => filename), filesOf })};`;
  // The table is part of the hashed content, so the first file gets a new name whenever the name
  // of another file changes. Otherwise, a browser could keep using a cached table that lists old
  // names.
  first.filename = getChunkFilename(first.chunk, table + first.filename);

  // A module that was copied into several files is listed under the last of them, because later
  // pairs replace earlier ones in a `Map`.
  const chunks = new Map(files.flatMap(({ chunk }) => [...chunk.deps].map(({ path }) => [path, chunk])));
  const filenames = new Map(files.map(({ chunk, filename }) => [chunk, filename]));
  const serializeChunk = async (file) => {
    const [script, ...map] = await file.chunk.serializeToAssetsAsync({}, chunks, filenames, options.serializerOptions);
    // The table comes before the code, because it must exist when the app first calls `import()`.
    if (file === first) script.source = table + script.source;
    else script.metadata.isAsync = true;
    return [script, ...map];
  };
  // `Promise.all` keeps the order of `files`, so the main script stays at the front of the
  // artifacts.
  return (await Promise.all(files.map(serializeChunk))).flat();
}

/** Shortens the hashes in the file names, because the first file lists all names, and hashes hardly compress. */
const getChunkFilename = (chunk, content) => chunk.getFilename(content).replace(/(-\w{10})\w+(\.js)$/, '$1$2');

/**
 * Dependencies that aren't in the graph are left out, because the planner looks up each import in
 * this map and would fail on a missing one.
 */
function getModuleImports({ dependencies: modules }) {
  // `asyncType` is empty for a static import and set for `import()`, which separates `eager` from
  // `lazy`.
  const getImportedPaths = (module, isAsync) =>
    [...module.dependencies.values()]
      .filter(({ absolutePath, data }) => modules.has(absolutePath) && Boolean(data.data.asyncType) === isAsync)
      .map(({ absolutePath }) => absolutePath);
  // The size is the length of the transformed code, which the planner compares with its minimum
  // for a separate file. A module without output counts as 0.
  return new Map(
    [...modules].map(([path, module]) => [
      path,
      {
        eager: getImportedPaths(module, false),
        lazy: getImportedPaths(module, true),
        size: module.output[0]?.data.code.length ?? 0,
      },
    ]),
  );
}
