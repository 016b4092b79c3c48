/*
 * Writes a tiny web build of numbered modules into a temporary folder, has its shared script
 * divided, and follows the tags in the page to see which module went into which file.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { divideSharedCode } from './sharedCode';

const SCRIPTS = '_expo/static/js/web';
/**
 * The text "module 10" survives the division and later shows where that module ended up.
 */
const module = (id: number, needs: string) => `__d(function(g,r){"module ${id}";},${id},${needs});`;

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'build-'));
  mkdirSync(path.join(folder, SCRIPTS), { recursive: true });
});
afterEach(() => rmSync(folder, { recursive: true }));

it('splits the shared code into what every start needs, what the sign-in or home adds, and the rest', async () => {
  // An entry in `paths` names a script that is loaded on demand. So AppEntry needs 10 at once, but
  // module 3, and with it 12, only later.
  const scripts = {
    'index-1.js': `${module(1, '{"0":2,"paths":{"2":"/AppEntry-1.js"}}')}\n__r(1);`,
    'AppEntry-1.js': module(2, '{"0":10,"1":3,"paths":{"3":"/Plans-1.js"}}'),
    'Plans-1.js': module(3, '[10,12]'),
    'PreloginPage-1.js': module(7, '[]'),
    'LoginV2-1.js': module(6, '[10,14,15]'),
    'DrawerNavigator-1.js': module(5, '[10,13,15]'),
    'DBNPSV2-1.js': module(8, '[]'),
    'FormMain-1.js': module(9, '[]'),
    'DatabasePage-1.js': module(20, '[]'),
    'PaymentOptionsV2-1.js': module(21, '[]'),
    'Help-1.js': module(4, '[11,14]'),
    '__common-1.js': [
      module(10, '[11]'),
      module(11, '[]'),
      module(12, '[11]'),
      module(13, '[]'),
      module(14, '[]'),
      module(15, '[]'),
    ].join('\n'),
  };
  for (const [name, code] of Object.entries(scripts)) writeFileSync(path.join(folder, SCRIPTS, name), code);
  const tag = (name: string) => `<script src="/${SCRIPTS}/${name}-1.js" defer></script>`;
  const asking = '<script>ask()</script>';
  writeFileSync(path.join(folder, 'index.html'), asking + tag('__common') + tag('index'));

  // A renamed screen has to be noticed, or it would no longer be loaded in advance.
  await expect(divideSharedCode(folder)).rejects.toThrow('Pricing');
  writeFileSync(path.join(folder, SCRIPTS, 'Pricing-1.js'), module(22, '[]'));

  await divideSharedCode(folder);
  const page = readFileSync(path.join(folder, 'index.html'), 'utf8');
  const stages = [...page.matchAll(/content="([^"]+)"/g)].map(([, address]) =>
    [...readFileSync(path.join(folder, address!), 'utf8').matchAll(/"module (\d+)"/g)].map(([, id]) => Number(id)),
  );
  // AppEntry needs 10, which needs 11, and 15 serves both LoginV2 and DrawerNavigator. That leaves
  // 14 to the sign-in, 13 to the home and 12, which only Plans needs, to the rest.
  expect(stages).toEqual([[10, 11, 15], [14], [13], [12]]);
  const without = [...page.matchAll(/data-without="([^"]*)"/g)].map(([, scripts]) => scripts);
  // Each list names scripts that don't need the file. Plans needs 10, 11 and 12, so the first and
  // last lists lack it; Help needs 11 and 14, so the first two do.
  expect(without.map((scripts) => scripts?.includes('Plans-1'))).toEqual([false, true, true, false]);
  expect(without.map((scripts) => scripts?.includes('Help-1'))).toEqual([false, false, true, true]);
  // The tags come before the page's own script, which reads them.
  expect(page).toMatch(new RegExp(`<meta [^]*${asking.replace(/[()]/g, '\\$&')}${tag('index')}$`));
  expect(readdirSync(path.join(folder, SCRIPTS))).not.toContain('__common-1.js');
});
