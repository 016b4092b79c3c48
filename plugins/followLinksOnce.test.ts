/*
 * Runs the plugin on the Android sources of Expo's own template in a temporary folder, then checks
 * the resulting activity as text.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { compileModsAsync } from 'expo/config-plugins';
import followLinksOnce from './followLinksOnce';

const TEMPLATE = require.resolve('expo/template.tgz');
const SOURCES = 'android/app/src/main/java';

let projectRoot: string;
beforeEach(() => {
  projectRoot = mkdtempSync(path.join(tmpdir(), 'android-'));
});
afterEach(() => rmSync(projectRoot, { recursive: true }));

// Kotlin isn't compiled here. The test checks that Expo's present template still fits the plugin.
test('an activity that comes back forgets its old link before React Native reads it', async () => {
  // Dropping the leading "package" folder puts the sources where the plugin looks for them, under
  // android in the project's root.
  execFileSync('tar', ['xzf', TEMPLATE, '-C', projectRoot, '--strip-components=1', `package/${SOURCES}`]);
  const config = followLinksOnce({ name: 'app', slug: 'app' });
  await compileModsAsync(config, { projectRoot, platforms: ['android'], assertMissingModProviders: false });

  const activity = path.join(projectRoot, SOURCES, 'com/helloworld/MainActivity.kt');
  // Comments go first. Once the line breaks are gone, the first "//" would swallow the rest of the
  // code.
  const code = readFileSync(activity, 'utf8')
    .replace(/\/\/.*/g, '')
    .replace(/\s+/g, ' ');
  expect(code).toMatch(/^package com\.helloworld import android\.content\.Intent /);
  expect(code.match(/fun onNewIntent\(.*? override /g)).toEqual([
    'fun onNewIntent(intent: Intent) { setIntent(intent) super.onNewIntent(intent) } override ',
  ]);
  // The old link has to be replaced before super.onCreate, so the order matters here, not just the
  // presence of both calls.
  expect(code).toMatch(
    /fun onCreate\(savedInstanceState: Bundle\?\) \{ .*savedInstanceState != null\) setIntent\(Intent\(\)\) super\.onCreate\(/,
  );
});
