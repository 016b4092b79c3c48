const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { vocabularies } = require('./scripts/inlineEventNames');

const config = getDefaultConfig(__dirname);

const script = (name) => require('tsx/cjs/api').require(`./scripts/${name}.ts`, __filename);
// The font of the published icons holds those that the code names now.
script('publishedIcons').makePublishedIcons();
script('leafletText').makeLeafletText();

// A build writes the settings and the events' names into the compiled code and keeps that for the next one: other
// settings or names, another cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([settings.sort(), vocabularies]);

// The browser's player of Lottie animations.
config.resolver.assetExts.push('wasm');

config.transformer.asyncRequireModulePath = path.join(__dirname, 'src/platform/importAfterStart.js');

module.exports = config;
