import path from 'node:path';
import { exportApp } from './exportApp';
import { sizeOf } from './sizeOf';

/** `build.ts web` or `build.ts android`: the app with the settings of this environment, in `dist/`. */
async function main() {
  const platform = process.argv[2];
  if (platform !== 'web' && platform !== 'android') throw new Error('Build for what? Name web or android.');
  const folder = path.join('dist', platform);
  await exportApp(platform, folder);
  console.log(`Built ${folder} (${(sizeOf(folder) / 1e6).toFixed(1)} MB)`);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
