import { existsSync } from 'node:fs';
import { mkdtemp, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';

/** Folder of the unpacked browser. It is inside the package's folder, so an update of the package removes it. */
const BROWSER_FOLDER = path.resolve('node_modules/@sparticuz/chromium/unpacked');

/** Font configuration that adds the packaged fonts, for machines without any. */
const fontSettings = `<?xml version="1.0"?>
<!DOCTYPE fontconfig SYSTEM "fonts.dtd">
<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir>${BROWSER_FOLDER}/fonts</dir>
  <cachedir>${BROWSER_FOLDER}/font-cache</cachedir>
</fontconfig>
`;

/**
 * Unpacks the packaged browser with its libraries. The package unpacks into the system's temporary folder, and treats
 * files that it finds there as complete. So it is given a new folder, which is renamed after everything is unpacked.
 */
async function unpack(): Promise<void> {
  const partial = await mkdtemp(`${BROWSER_FOLDER}-`);
  const previous = { TMPDIR: process.env.TMPDIR, AWS_EXECUTION_ENV: process.env.AWS_EXECUTION_ENV };
  // The package unpacks the libraries only if this variable is set.
  Object.assign(process.env, { TMPDIR: partial, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  try {
    const { default: packaged } = await import('@sparticuz/chromium');
    await packaged.executablePath();
  } finally {
    for (const [name, value] of Object.entries(previous)) {
      if (value === undefined) delete process.env[name];
      else process.env[name] = value;
    }
  }
  await writeFile(path.join(partial, 'fonts.conf'), fontSettings);
  // A parallel run may have created the folder first.
  await rename(partial, BROWSER_FOLDER).catch(() => rm(partial, { recursive: true }));
}

/** Shared by all calls in this process, so that two at the same time unpack the browser only once. */
let unpacking: Promise<void> | undefined;

async function packagedBrowser(): Promise<LaunchOptions> {
  if (!existsSync(BROWSER_FOLDER)) await (unpacking ??= unpack());
  return {
    executablePath: path.join(BROWSER_FOLDER, 'chromium'),
    env: {
      ...process.env,
      LD_LIBRARY_PATH: path.join(BROWSER_FOLDER, 'al2023/lib'),
      FONTCONFIG_FILE: path.join(BROWSER_FOLDER, 'fonts.conf'),
      // Chromium sets this variable to 1 at its start. Adding it to the environment then could crash another thread of
      // Chromium that is reading the environment, so it exists from the beginning.
      FC_FONTATIONS: '1',
    },
  };
}

/** Starts the browser in `CHROMIUM_PATH`, the packaged one, or an installed Chrome (on macOS, Windows and ARM). */
export async function startBrowser(options: LaunchOptions = {}): Promise<Browser> {
  const customPath = process.env.CHROMIUM_PATH;
  const executable: LaunchOptions = customPath
    ? { executablePath: customPath }
    : process.platform === 'linux' && process.arch === 'x64'
      ? await packagedBrowser()
      : { channel: 'chrome' };
  return chromium.launch({ ...executable, ...options });
}
