import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { loadSettings } from '@marketplace/loadSettings';
import { employerLines, TEST_PASSWORD, TEST_PHONE } from '@marketplace/records/employers';
import { startMarketplace } from '@marketplace/server';
import { freePort } from './freePort';
import { makePublishedIcons } from './publishedIcons';

/** Starts the local marketplace and the app for browsers, and prints the app's address and who can sign in. */

const NEW_PHONE = '9812345670';

/** Runs the app's development server. Its output is held back until `showOutput` is called. */
function serveApp(port: number, marketplaceUrl: string) {
  const cli = require.resolve('expo/bin/cli');
  const server = spawn(process.execPath, [cli, 'start', '--localhost', '--port', String(port)], {
    env: {
      ...process.env,
      EXPO_PUBLIC_MARKETPLACE_URL: marketplaceUrl,
      EXPO_OFFLINE: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_NO_TELEMETRY: '1',
      // Keeps the server from downloading developer tools and from announcing itself in the network.
      EXPO_UNSTABLE_HEADLESS: '1',
    },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  let kept: string[] | undefined = [];
  const print = (chunk: Buffer) => (kept ? kept.push(chunk.toString()) : process.stdout.write(chunk));
  server.stdout.on('data', print);
  server.stderr.on('data', print);
  const ended = new Promise<never>((_, reject) => {
    server.once('error', reject);
    server.once('exit', () => reject(new Error(kept?.join('') || 'The app server has ended.')));
  });
  return { ended, stop: () => server.kill(), showOutput: () => (kept = undefined) };
}

async function untilAnswered(address: string): Promise<Response> {
  for (;;) {
    const answer = await fetch(address).catch(() => undefined);
    if (answer) return answer;
    await wait(250);
  }
}

/** Requests a script, which the development server builds at the first request. */
async function buildScript(address: URL): Promise<string> {
  const code = await fetch(address);
  if (code.ok) return code.text();
  const { message } = (await code.json().catch(() => ({}))) as { message?: string };
  throw new Error(message ?? `The app's code could not be built (status ${code.status}).`);
}

/** Has the whole app built, by requesting the page, its first script and the app's own script. */
async function build(address: string): Promise<void> {
  const page = await (await untilAnswered(address)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1];
  if (!script) throw new Error(`The app server answers without the app:\n${page}`);
  const first = await buildScript(new URL(script.replaceAll('&amp;', '&'), address));
  const app = /"([^"]*\/AppEntry\.bundle[^"]*)"/.exec(first)?.[1];
  if (app) await buildScript(new URL(app, address));
}

/** Rebuilds the icon font when the code changes, since it may use a new icon. */
function followIcons(): void {
  let pause: NodeJS.Timeout | undefined;
  watch('src', { recursive: true }, () => {
    clearTimeout(pause);
    pause = setTimeout(makePublishedIcons, 300);
  });
}

async function main() {
  loadSettings();
  const marketplace = await startMarketplace({ port: await freePort(4700) });
  const port = await freePort(8081);
  const address = `http://localhost:${port}`;
  const app = serveApp(port, marketplace.address);
  process.once('exit', app.stop);
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.once(signal, () => process.exit(0));

  console.log('Building the app for the browser; the first time takes up to a minute…');
  await Promise.race([build(address), app.ended]);
  console.log(`
  Quenvar             ${address}
  Sign in with        ${TEST_PHONE}, password ${TEST_PASSWORD}
  A new number        ${NEW_PHONE}; its SMS code appears in the local marketplace
  Other employers     ${employerLines().slice(1).join('\n                      ')}
  Local marketplace   ${marketplace.address}

  Ctrl-C ends both.
`);
  app.showOutput();
  followIcons();
  await app.ended;
}

main().catch((error: Error) => {
  console.error(`Quenvar could not start.\n${error.message}`);
  process.exit(1);
});
