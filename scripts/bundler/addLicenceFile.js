/**
 * Wraps a Metro serializer so that its result also carries the licence notices of the modules it
 * bundled.
 */
const collectLicences = require('./collectLicences');

/** Adds `LICENSES.txt` to each exported bundle. */
module.exports = function addLicenceFile(serializer) {
  // `Object.assign` copies the serializer's own properties to the wrapper, so code that reads them
  // there still finds them.
  return Object.assign(async (main, preModules, graph, options) => {
    const result = await serializer(main, preModules, graph, options);
    // Without a list of artifacts there is nothing to add the file to, so the result is passed on
    // unchanged.
    if (!result.artifacts) return result;
    const files = [...preModules.map(({ path }) => path), ...graph.dependencies.keys()];
    const licences = { type: 'licences', filename: 'LICENSES.txt', originFilename: 'LICENSES.txt', metadata: {} };
    return { ...result, artifacts: [...result.artifacts, { ...licences, source: collectLicences(files) }] };
  }, serializer);
};
