// An entry point of the design system names all its components, and whoever imports it, or hands on a name of it, would
// load them all. The same holds for funding, for the hub, and for the kit of their pages.
// So Babel gives each name an import of its own, `~/design-system#Button`, and Metro leads that to the name's file.
// Babel's results are cached, so of the entry points it knows only `ownNames`, by which the cache is told apart.
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const nodePath = require('node:path');

const src = nodePath.join(__dirname, '../../src');
const entryPoint = /^~\/(design-system(\/[\w-]+)?|page-kit|funding-frontend|hub)$/;

/** What an entry point hands on: for each name its file, and what it is called there. */
function listOf(entryFile) {
  const lists = [...readFileSync(entryFile, 'utf8').matchAll(/^export \{([^}]*)\} from '(.+)';$/gm)];
  return new Map(
    lists.flatMap(([, names, path]) =>
      names.split(',').map((each) => {
        const [ownName, name = ownName] = each.trim().split(' as ');
        return [name, { ownName, file: path.startsWith('.') ? nodePath.join(entryFile, '..', path) : path }];
      }),
    ),
  );
}

/** The names that their own files don't know: what `~/design-system/hub#Button` leads to is a `MarkedButton`. */
const ownNames = Object.fromEntries(
  ['design-system', 'page-kit', 'funding-frontend', 'hub'].flatMap((folder) => {
    const home = nodePath.join(src, folder);
    const files = readdirSync(home).filter((file) => /^[\w-]+\.ts$/.test(file));
    return files.flatMap((file) => {
      const path = file === 'index.ts' ? folder : `${folder}/${file.slice(0, -3)}`;
      const renamed = [...listOf(nodePath.join(home, file))].filter(([name, { ownName }]) => name !== ownName);
      return renamed.map(([name, { ownName }]) => [`~/${path}#${name}`, ownName]);
    });
  }),
);

function splitImports({ types }) {
  /** A name that an import takes, or that is handed on from there; none for a type or for the whole module. */
  const nameOf = (specifier) => {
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
          if ((node.importKind ?? node.exportKind) === 'type' || !entryPoint.test(node.source?.value ?? ''))
            return node;
          return node.specifiers.map((specifier) => {
            const name = nameOf(specifier);
            const path = node.source.value + (name ? `#${name.name}` : '');
            if (name && ownNames[path]) name.name = ownNames[path];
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
function homeOf(path, name) {
  if (!entryPoint.test(path)) return undefined;
  const entry = nodePath.join(src, path.slice(2));
  const home = listOf(existsSync(`${entry}.ts`) ? `${entry}.ts` : nodePath.join(entry, 'index.ts')).get(name);
  return home && (homeOf(home.file, home.ownName) ?? home.file);
}

function resolveDirectly(request, resolve) {
  const [path, name] = request.split('#');
  return resolve(name && entryPoint.test(path) ? (homeOf(path, name) ?? path) : request);
}

module.exports = { homeOf, ownNames, resolveDirectly, splitImports };
