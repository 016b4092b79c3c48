import { createHash } from 'node:crypto';
import { readdir, readFile, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';

/**
 * The bundler puts all code that several screens share into one file and loads it with the page. It grows with every
 * feature, so a build divides it: what the first screens need comes after the splash, the rest with the first screen
 * that needs some of it. The page only names the two files; src/platform/importAfterStart.js loads them.
 */
const FIRST_SCREENS = ['AppEntry', 'PreloginPage', 'LoginV2'];

const SCRIPTS = '_expo/static/js/web';

interface Module {
  code: string;
  /** What it needs at once, by number. */
  needs: number[];
}

/** The modules of a script, each written as `__d(function, number, needs)`. */
function modulesIn(script: string): Map<number, Module> {
  const modules = new Map<number, Module>();
  for (const code of script.split(/^(?=__d\()/m)) {
    if (!code.startsWith('__d(')) continue;
    const [, id, list] = /\},(\d+),(\[[^\]]*\]|\{"[^\n]*\})\);?\s*(?:__r\(|$)/.exec(code) ?? [];
    if (!id || !list) throw new Error(`A module of the built app can't be read: …${code.slice(-200)}`);
    // Beside the modules that come in scripts of their own, later, stand those scripts.
    const { paths = {}, ...needs } = JSON.parse(list) as Record<string, number> & { paths?: Record<string, string> };
    modules.set(Number(id), { code, needs: Object.values(needs).filter((need) => !(need in paths)) });
  }
  return modules;
}

/** All that the modules need, and what that needs. */
function withNeeds(start: Iterable<number>, all: Map<number, Module>): Set<number> {
  const found = new Set<number>();
  const open = [...start];
  for (let id = open.pop(); id !== undefined; id = open.pop()) {
    if (found.has(id)) continue;
    found.add(id);
    open.push(...(all.get(id)?.needs ?? []));
  }
  return found;
}

export async function divideSharedCode(folder: string): Promise<void> {
  const page = path.join(folder, 'index.html');
  const html = await readFile(page, 'utf8');
  const [tag, shared] = /<script src="[^"]*\/(__common-[^"]*)" defer><\/script>/.exec(html) ?? [];
  if (!tag || !shared) return;

  const names = (await readdir(path.join(folder, SCRIPTS))).filter((name) => name.endsWith('.js'));
  const scripts = await Promise.all(
    names.map(async (name) => ({ name, modules: modulesIn(await readFile(path.join(folder, SCRIPTS, name), 'utf8')) })),
  );
  const all = new Map(scripts.flatMap(({ modules }) => [...modules]));
  const isFirst = ({ name }: { name: string }) => FIRST_SCREENS.some((screen) => name.startsWith(`${screen}-`));
  const first = withNeeds(
    scripts.filter(isFirst).flatMap(({ modules }) => [...modules.keys()]),
    all,
  );

  const sharedModules = [...scripts.find(({ name }) => name === shared)!.modules];
  const addressOf = (name: string) => `/${SCRIPTS}/${name}`;
  const write = async (modules: [number, Module][]) => {
    const content = modules.map(([, { code }]) => code.trimEnd()).join('\n');
    const name = `shared-${createHash('md5').update(content).digest('hex')}.js`;
    await writeFile(path.join(folder, SCRIPTS, name), content);
    return addressOf(name);
  };
  const firstCode = await write(sharedModules.filter(([id]) => first.has(id)));
  const later = sharedModules.filter(([id]) => !first.has(id));
  const laterCode = await write(later);
  const dispensable = scripts.filter(({ modules }) => {
    const needed = withNeeds(modules.keys(), all);
    return !later.some(([id]) => needed.has(id));
  });
  const without = dispensable.map(({ name }) => addressOf(name)).join(' ');
  const metas = `<meta name="shared-code" content="${firstCode}">
  <meta name="more-shared-code" content="${laterCode}" data-without="${without}">`;
  await writeFile(page, html.replace(tag, metas));
  await rm(path.join(folder, SCRIPTS, shared));
}
