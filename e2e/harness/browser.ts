import { existsSync } from 'node:fs';
import { mkdtemp, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';

/** In the package's own folder, so that it goes when another version comes. */
const home = path.resolve('node_modules/@sparticuz/chromium/unpacked');

/** A machine without fonts still draws letters. */
const fontSettings = `<?xml version="1.0"?>
<!DOCTYPE fontconfig SYSTEM "fonts.dtd">
<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir>${home}/fonts</dir>
  <cachedir>${home}/font-cache</cachedir>
</fontconfig>
`;

/**
 * Unpacks the browser that comes with the packages, with the libraries it needs. The package unpacks
 * into the system's temporary folder and takes what it finds there for complete: it gets a folder of
 * its own, which takes its place when all is there.
 */
async function unpack(): Promise<void> {
  const partial = await mkdtemp(`${home}-`);
  const own = { TMPDIR: process.env.TMPDIR, AWS_EXECUTION_ENV: process.env.AWS_EXECUTION_ENV };
  // The package brings the libraries only where it believes to run in that environment.
  Object.assign(process.env, { TMPDIR: partial, AWS_EXECUTION_ENV: 'AWS_Lambda_nodejs20.x' });
  try {
    const { default: packaged } = await import('@sparticuz/chromium');
    await packaged.executablePath();
  } finally {
    for (const [name, value] of Object.entries(own)) {
      if (value === undefined) delete process.env[name];
      else process.env[name] = value;
    }
  }
  await writeFile(path.join(partial, 'fonts.conf'), fontSettings);
  // Another run may have been faster.
  await rename(partial, home).catch(() => rm(partial, { recursive: true }));
}

async function packagedBrowser(): Promise<LaunchOptions> {
  if (!existsSync(home)) await unpack();
  return {
    executablePath: path.join(home, 'chromium'),
    env: {
      ...process.env,
      LD_LIBRARY_PATH: path.join(home, 'al2023/lib'),
      FONTCONFIG_FILE: path.join(home, 'fonts.conf'),
    },
  };
}

/** The browser that `CHROMIUM_PATH` names, else the packaged one, else (macOS, Windows, ARM) an installed Chrome. */
export async function startBrowser(options: LaunchOptions = {}): Promise<Browser> {
  const named = process.env.CHROMIUM_PATH;
  const found: LaunchOptions = named
    ? { executablePath: named }
    : process.platform === 'linux' && process.arch === 'x64'
      ? await packagedBrowser()
      : { channel: 'chrome' };
  return chromium.launch({ ...found, ...options });
}
