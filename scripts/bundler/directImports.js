// An entry point of the design system names all its components, and whoever imports it, or hands on a name of it, would
// load them all. The same holds for the funding package, whose groundwork the hub shares.
// So Babel gives each name an import of its own, `~/design-system#Button`, and Metro leads that to the name's file.
// The entry point is read by Metro and not by Babel, whose results are cached and would miss its changes.
const { readFileSync } = require('node:fs');
const nodePath = require('node:path');

const entryPoint = /^~\/(design-system(\/[\w-]+)?|funding-frontend|hub)$/;

function splitImports({ types }) {
  /** A name that an import takes, or that is handed on from there; none for a type or for the whole module. */
  const nameOf = (specifier) => {
    if (types.isImportSpecifier(specifier) && specifier.importKind !== 'type') return specifier.imported.name;
    return types.isExportSpecifier(specifier) && specifier.exportKind !== 'type' ? specifier.local.name : undefined;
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
            const source = types.stringLiteral(node.source.value + (name ? `#${name}` : ''));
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

/** The file from which an entry point hands a name on unchanged. */
function homeOf(name, entryFile) {
  const lists = readFileSync(entryFile, 'utf8').matchAll(/^export \{([^}]*)\} from '(.+)';$/gm);
  const list = [...lists].find(([, names]) => names.split(',').some((each) => each.trim() === name));
  return list && nodePath.join(entryFile, '..', list[2]);
}

function resolveDirectly(request, resolve) {
  const [path, name] = request.split('#');
  if (!name || !entryPoint.test(path)) return resolve(request);
  const entry = resolve(path);
  const home = homeOf(name, entry.filePath);
  return home ? resolve(home) : entry;
}

module.exports = { splitImports, resolveDirectly };
