// An entry point of the design system names all its components, and whoever imports it, or hands on a name of it, would
// load them all. The same holds for funding, for the hub, and for the kit of their pages.
// So Babel gives each name an import of its own, `~/design-system#Button`, and Metro leads that to the name's file.
// Babel's results are cached, so of the entry points it knows only `renamedExports`, by which the cache is told apart.
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const nodePath = require('node:path');

const sourceFolder = nodePath.join(__dirname, '../../src');
const entryPointPattern = /^~\/(design-system(\/[\w-]+)?|page-kit|funding-frontend|hub)$/;

/** What an entry point hands on: for each name its file, and what it is called there. */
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

/** The names that their own files don't know: what `~/design-system/hub#Button` leads to is a `ButtonWithDisabledTestID`. */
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
  /** A name that an import takes, or that is handed on from there; none for a type or for the whole module. */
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

/** The file behind a name of an entry point, which may have it from another one; nothing for any other import. */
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
