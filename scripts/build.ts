import path from 'node:path';
import { loadSettings } from '@marketplace/loadSettings';
import { builtFor } from './builtFor';
import { exportApp } from './exportApp';
import { sizeOf } from './sizeOf';

/** `build.ts web` or `build.ts android` builds the app with the settings of this environment into `dist/`. */
async function main() {
  const platform = process.argv[2];
  if (platform !== 'web' && platform !== 'android') throw new Error('Build for what? Name web or android.');
  const folder = path.join('dist', platform);
  loadSettings();
  // Keeps Expo from loading settings of its own: the hosts printed below have to be those of the build.
  await exportApp(platform, folder, { env: { ...process.env, EXPO_NO_DOTENV: '1' } });
  const { Config, Settings } = await import('@/settings');
  const { hosts, warning } = builtFor({ ...Config, ...Settings });
  console.log(`Built ${folder} (${(sizeOf(folder) / 1e6).toFixed(1)} MB), for\n${hosts}`);
  if (platform === 'web') {
    console.log('Have its host compress with Brotli: employers wait a tenth less than with gzip.');
    console.log(
      `Have it also send "Content-Security-Policy: frame-ancestors 'none'": otherwise a web page could lay the app ` +
        'invisibly over a game, whose taps would unlock candidates.',
    );
  }
  // This isn't true of all payments: some employers pay on a web page, which is real.
  console.warn(
    "The app's own checkout takes no money yet: its payment page (src/platform/hostedCheckout.ts) is a replacement, " +
      'like the support chat.',
  );
  if (warning) console.warn(warning);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
