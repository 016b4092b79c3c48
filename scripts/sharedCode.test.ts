import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync, mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { divideSharedCode } from './sharedCode';

const SCRIPTS = '_expo/static/js/web';
const module = (id: number, needs: string) => `__d(function(g,r){"module ${id}";},${id},${needs});`;

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'build-'));
  mkdirSync(path.join(folder, SCRIPTS), { recursive: true });
});
afterEach(() => rmSync(folder, { recursive: true }));

it('divides what the first screens share from what the home adds, and from what only others do', async () => {
  const scripts = {
    'index-1.js': `${module(1, '{"0":2,"paths":{"2":"/AppEntry-1.js"}}')}\n__r(1);`,
    'AppEntry-1.js': module(2, '{"0":10,"1":3,"paths":{"3":"/Plans-1.js"}}'),
    'Plans-1.js': module(3, '[10,12]'),
    'DrawerNavigator-1.js': module(5, '[10,13]'),
    'Help-1.js': module(4, '[11]'),
    '__common-1.js': [module(10, '[11]'), module(11, '[]'), module(12, '[11]'), module(13, '[]')].join('\n'),
  };
  for (const [name, code] of Object.entries(scripts)) writeFileSync(path.join(folder, SCRIPTS, name), code);
  writeFileSync(path.join(folder, 'index.html'), `<script src="/${SCRIPTS}/__common-1.js" defer></script>`);

  await divideSharedCode(folder);
  const page = readFileSync(path.join(folder, 'index.html'), 'utf8');
  const stages = [...page.matchAll(/content="([^"]+)"/g)].map(([, address]) =>
    [...readFileSync(path.join(folder, address!), 'utf8').matchAll(/"module (\d+)"/g)].map(([, id]) => Number(id)),
  );
  expect(stages).toEqual([[10, 11], [13], [12]]);
  const without = [...page.matchAll(/data-without="([^"]*)"/g)].map(([, scripts]) => scripts);
  expect(without.map((scripts) => scripts?.includes('Plans-1'))).toEqual([false, true, false]);
  expect(without.at(-1)).toContain('Help-1');
  expect(readdirSync(path.join(folder, SCRIPTS))).not.toContain('__common-1.js');
});
