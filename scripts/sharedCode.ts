import { createHash } from 'node:crypto';
import { readdir, readFile, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';

/**
 * The bundler puts all code that several screens share into one file and loads it with the page. This file grows with
 * every feature, so a build splits it: into what every start needs, what the sign-in or the home needs beyond that, and
 * the rest. The page lists the new files in tags and downloads those for a start. src/platform/importAfterStart.js runs
 * each file with the first screen that needs code from it. These are the screens that a start loads:
 */
const START = ['AppEntry'];
const SIGN_IN = ['PreloginPage', 'LoginV2'];
const HOME = ['DrawerNavigator', 'DBNPSV2'];

/** Screens that employers often open after the home. Their code is downloaded in advance once the home has loaded. */
const NEXT = ['Pricing', 'FormMain', 'DatabasePage', 'PaymentOptionsV2'];

const SCRIPTS = '_expo/static/js/web';

/** A hint to the browser to compile the whole script in the background, while it is being downloaded. */
const COMPILED_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

interface Module {
  code: string;
  /** Ids of the modules that it imports statically. */
  needs: number[];
}

/** The modules of a script, by id. The bundler writes each as `__d(function, id, needs)`. */
function modulesIn(script: string): Map<number, Module> {
  const modules = new Map<number, Module>();
  for (const code of script.split(/^(?=__d\()/m)) {
    if (!code.startsWith('__d(')) continue;
    const [, id, list] = /\},(\d+),(\[[^\]]*\]|\{"[^\n]*\})\);?\s*(?:__r\(|$)/.exec(code) ?? [];
    if (!id || !list) throw new Error(`A module of the built app can't be read: …${code.slice(-200)}`);
    // `paths` names the scripts of those modules that are imported later, by `import()`.
    const { paths = {}, ...needs } = JSON.parse(list) as Record<string, number> & { paths?: Record<string, string> };
    modules.set(Number(id), { code, needs: Object.values(needs).filter((need) => !(need in paths)) });
  }
  return modules;
}

/** The ids of these modules and of all that they need, directly or indirectly. */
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
  const needsOf = (wanted: typeof scripts) =>
    withNeeds(
      wanted.flatMap(({ modules }) => [...modules.keys()]),
      all,
    );
  const addressOf = ({ name }: { name: string }) => `/${SCRIPTS}/${name}`;
  const named = (files: string[]) =>
    files.map((file) => {
      const script = scripts.find(({ name }) => name.startsWith(`${file}-`));
      if (!script) throw new Error(`scripts/sharedCode.ts names "${file}", and the app has no such screen any more.`);
      return script;
    });

  const sharedModules = scripts.find(({ name }) => name === shared)!.modules;
  const divideOff = async (isWanted: (id: number) => boolean, ahead: typeof scripts, head = '') => {
    const modules = [...sharedModules].filter(([id]) => isWanted(id));
    for (const [id] of modules) sharedModules.delete(id);
    const content = head + modules.map(([, { code }]) => code.trimEnd()).join('\n');
    const name = `shared-${createHash('md5').update(content).digest('hex')}.js`;
    await writeFile(path.join(folder, SCRIPTS, name), content);
    const dispensable = scripts.filter((script) => {
      const needed = needsOf([script]);
      return !modules.some(([id]) => needed.has(id));
    });
    const without = dispensable.map(addressOf).join(' ');
    return `<meta name="shared-code" content="${addressOf({ name })}" data-ahead="${ahead.map(addressOf).join(' ')}" data-without="${without}">`;
  };
  const [start, signIn, home, next] = [named(START), named(SIGN_IN), named(HOME), named(NEXT)];
  const [forStart, forSignIn, forHome] = [needsOf(start), needsOf(signIn), needsOf(home)];
  const metas = [
    await divideOff((id) => forStart.has(id) || (forSignIn.has(id) && forHome.has(id)), start, COMPILED_AT_ONCE),
    await divideOff((id) => forSignIn.has(id), signIn, COMPILED_AT_ONCE),
    await divideOff((id) => forHome.has(id), home.slice(0, 1), COMPILED_AT_ONCE),
    await divideOff(() => true, next),
  ];

  const first = scripts.filter((script) => html.includes(`src="${addressOf(script)}"`) && script.name !== shared);
  for (const { name } of [...first, ...start, ...signIn, ...home]) {
    const script = path.join(folder, SCRIPTS, name);
    await writeFile(script, COMPILED_AT_ONCE + (await readFile(script, 'utf8')));
  }
  // The tags go before the page's own script, which reads them.
  await writeFile(page, html.replace(tag, '').replace('<script>', `${metas.join('\n    ')}\n    <script>`));
  await rm(path.join(folder, SCRIPTS, shared));
}
