const { readFileSync } = require('node:fs');
const path = require('node:path');

/**
 * Writes the events' names into the compiled code where it uses them: `AnalyticsEvents.APP_OPEN` becomes 'app_open'.
 * So a built app carries the names that its code reports, where it reports them, and not the whole vocabulary
 * from its start on.
 */
const vocabularies = ['AnalyticsEvents', 'FeatureAnalyticsEvents'].map((name) => ({
  name,
  text: readFileSync(path.join(__dirname, `../src/core/events/${name}.ts`), 'utf8'),
}));

/** Names by their keys. What isn't known before the app runs is left out, and its table marked. */
function readTable({ properties }) {
  const table = { names: {}, isWhole: true };
  for (const { key, value } of properties) {
    if (value.type === 'StringLiteral') table.names[key.name ?? key.value] = value.value;
    else if (value.type === 'ObjectExpression') table.names[key.name ?? key.value] = readTable(value);
    else table.isWhole = false;
  }
  return table;
}

function readVocabulary(parse, { name, text }) {
  const file = parse(text, { configFile: false, babelrc: false, parserOpts: { plugins: ['typescript'] } });
  const { declaration } = file.program.body.find(({ type }) => type === 'ExportNamedDeclaration');
  const { init } = declaration.declarations.find(({ id }) => id.name === name);
  return readTable(init.expression ?? init);
}

const plainNames = ({ names, isWhole }) => {
  const entries = Object.entries(names).map(([key, value]) => [key, value.names ? plainNames(value) : value]);
  return isWhole && entries.every(([, value]) => value) ? Object.fromEntries(entries) : undefined;
};

/** What `const { a, b } = TABLE` takes of the table. */
function takenOf({ names }, { properties }) {
  const keys = properties.map(({ key, computed }) => (computed ? undefined : key?.name));
  return { names: Object.fromEntries(keys.map((key) => [key, names[key]])), isWhole: keys.every((key) => names[key]) };
}

function inlineEventNames({ types, parseSync }) {
  const tables = Object.fromEntries(vocabularies.map((one) => [one.name, readVocabulary(parseSync, one)]));

  /** Tells whether the name stands in the place of the reference now. */
  function inline(reference, table) {
    let place = reference;
    let value = table;
    while (value?.names && place.key === 'object' && place.parentPath.isMemberExpression({ computed: false })) {
      place = place.parentPath;
      value = value.names[place.node.property.name];
    }
    const { id, init } = place.parent;
    if (value?.names && init === place.node && id.type === 'ObjectPattern') value = takenOf(value, id);
    const known = value?.names && value !== table ? plainNames(value) : value;
    if (!known || known === table) return false;
    place.replaceWith(types.valueToNode(known));
    return true;
  }

  return {
    visitor: {
      Program(program) {
        for (const line of program.get('body')) {
          const table = line.isImportDeclaration() && tables[path.posix.basename(line.node.source.value)];
          if (!table) continue;
          for (const specifier of line.get('specifiers')) {
            const { referencePaths } = program.scope.getBinding(specifier.node.local.name);
            if (referencePaths.map((reference) => inline(reference, table)).every(Boolean)) specifier.remove();
          }
          if (!line.node.specifiers.length) line.remove();
        }
      },
    },
  };
}

module.exports = Object.assign(inlineEventNames, { vocabularies });
