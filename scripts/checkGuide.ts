import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import ts from 'typescript';

// Compiles the code in the README's guide "Add a screen", as if somebody had followed the guide.

const root = path.join(__dirname, '..');
const guide = readFileSync(path.join(root, 'README.md'), 'utf8');
const files = new Map<string, string>();

/** Adds a piece of code to a file. If somebody has followed the guide, the file has the code already and is kept. */
function add(piece: string, name: string, edit: (text: string) => string): void {
  const file = path.join(root, name);
  const text = files.get(file) ?? (existsSync(file) ? readFileSync(file, 'utf8') : '');
  const [firstLine = ''] = piece.trim().split('\n');
  files.set(file, text.includes(firstLine) ? text : edit(text));
}

// Adds each block of code to the end of the file that its step names first. Most of these files are new.
for (const [, name = '', code = ''] of guide.matchAll(/^\d\. [^`]*`([^`]+)`[^]*?```tsx?\n([^]*?)```/gm)) {
  add(code, name, (text) => text + code);
}
// Adds each single line of code to the table in the named file or, for a folder, to the table of each language in it.
for (const [, name = '', line = ''] of guide.matchAll(/^ +- [^`]*`([^`]+)`[^`]*: `([^`]+,)`$/gm)) {
  const isFolder = statSync(path.join(root, name)).isDirectory();
  const tables = isFolder ? readdirSync(path.join(root, name)).filter((file) => /^\w\w\.ts$/.test(file)) : [''];
  // The value is a translation, so only the key shows whether a table already has the entry.
  const key = line.slice(0, line.indexOf(':') + 1);
  for (const table of tables) add(key, path.join(name, table), (text) => text.replace(' = {\n', ` = {\n${line}\n`));
}

const { config } = ts.readConfigFile(path.join(root, 'tsconfig.json'), ts.sys.readFile);
const { options } = ts.parseJsonConfigFileContent(config, ts.sys, root);
const settings = { ...options, incremental: false, tsBuildInfoFile: undefined };
const host = ts.createCompilerHost(settings);
const { fileExists, readFile, getSourceFile } = host;
// The new files may be in folders that don't exist yet.
host.directoryExists = () => true;
host.fileExists = (file) => files.has(path.normalize(file)) || fileExists(file);
host.readFile = (file) => files.get(path.normalize(file)) ?? readFile(file);
host.getSourceFile = (file, ...rest) => {
  const text = files.get(path.normalize(file));
  return text === undefined ? getSourceFile(file, ...rest) : ts.createSourceFile(file, text, rest[0]);
};
const program = ts.createProgram([...files.keys()], settings, host);
const errors = [...files.keys()].flatMap((file) => {
  const source = program.getSourceFile(file);
  return [...program.getSyntacticDiagnostics(source), ...program.getSemanticDiagnostics(source)];
});
if (!files.size || errors.length) {
  console.error('The code in the README’s guide doesn’t compile:');
  console.error(ts.formatDiagnostics(errors, host));
  process.exitCode = 1;
}
