// The entry points of the design system, the funding package, the hub and the page kit export all their components, so
// importing or re-exporting a single name would load all of them.
// To avoid this, Babel gives each name a separate import, such as `~/design-system#Button`, and Metro resolves it to
// the file that defines the name.
// Babel's results are cached, so its plugin uses only `renamedExports` from the entry points, which is part of the
// cache's version.
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const nodePath = require('node:path');

const sourceFolder = nodePath.join(__dirname, '../../src');
const entryPointPattern = /^~\/(design-system(\/[\w-]+)?|page-kit|funding-frontend|hub)$/;

/** Returns the exports of an entry point, with the file that defines each name and the name that is used there. */
function readExports(entryFile) {
  const lists = [...readFileSync(entryFile, 'utf8').matchAll(/^export \{([^}]*)\} from '(.+)';$/gm)];
  return new Map(
    lists.flatMap(([, names, path]) =>
      names.split(',').map((exportSpecifier) => {
        const [ownName, name = ownName] = exportSpecifier.trim().split(' as ');
        return [name, { ownName, file: path.startsWith('.') ? nodePath.join(entryFile, '..', path) : path }];
      }),
    ),
  );
}

/**
 * Exports that have a different name in their own file. For example, `~/design-system/hub#Button` is
 * `ButtonWithDisabledTestID`.
 */
const renamedExports = Object.fromEntries(
  ['design-system', 'page-kit', 'funding-frontend', 'hub'].flatMap((folder) => {
    const packageFolder = nodePath.join(sourceFolder, folder);
    const files = readdirSync(packageFolder).filter((file) => /^[\w-]+\.ts$/.test(file));
    return files.flatMap((file) => {
      const path = file === 'index.ts' ? folder : `${folder}/${file.slice(0, -3)}`;
      const renamed = [...readExports(nodePath.join(packageFolder, file))].filter(
        ([name, { ownName }]) => name !== ownName,
      );
      return renamed.map(([name, { ownName }]) => [`~/${path}#${name}`, ownName]);
    });
  }),
);

function splitImports({ types }) {
  /** Returns the name that is imported or re-exported, or undefined for a type or a whole module. */
  const getImportedName = (specifier) => {
    if (types.isImportSpecifier(specifier) && specifier.importKind !== 'type') return specifier.imported;
    return types.isExportSpecifier(specifier) && specifier.exportKind !== 'type' ? specifier.local : undefined;
  };
  return {
    name: 'direct-imports',
    visitor: {
      Program(program) {
        program.node.body = program.node.body.flatMap((node) => {
          const isExport = types.isExportNamedDeclaration(node);
          if (!isExport && !types.isImportDeclaration(node)) return node;
          if ((node.importKind ?? node.exportKind) === 'type' || !entryPointPattern.test(node.source?.value ?? ''))
            return node;
          return node.specifiers.map((specifier) => {
            const name = getImportedName(specifier);
            const path = node.source.value + (name ? `#${name.name}` : '');
            if (name && renamedExports[path]) name.name = renamedExports[path];
            const source = types.stringLiteral(path);
            return isExport
              ? types.exportNamedDeclaration(null, [specifier], source)
              : types.importDeclaration([specifier], source);
          });
        });
        program.scope.crawl();
      },
    },
  };
}

/**
 * Returns the file that defines an export of an entry point, even if it is re-exported from another entry point.
 * Returns undefined for any other import.
 */
function findDefiningFile(path, name) {
  if (!entryPointPattern.test(path)) return undefined;
  const entry = nodePath.join(sourceFolder, path.slice(2));
  const exported = readExports(existsSync(`${entry}.ts`) ? `${entry}.ts` : nodePath.join(entry, 'index.ts')).get(name);
  return exported && (findDefiningFile(exported.file, exported.ownName) ?? exported.file);
}

function resolveDirectImport(request, resolve) {
  const [path, name] = request.split('#');
  return resolve(name && entryPointPattern.test(path) ? (findDefiningFile(path, name) ?? path) : request);
}

module.exports = { findDefiningFile, renamedExports, resolveDirectImport, splitImports };
