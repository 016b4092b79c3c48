const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

const script = (name) => require('tsx/cjs/api').require(`./scripts/${name}.ts`, __filename);
// The font of the published icons holds those that the code names now.
script('publishedIcons').makePublishedIcons();
script('leafletText').makeLeafletText();

// A build writes the settings into the compiled code and keeps that for the next one: other settings, another cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// The browser's player of Lottie animations.
config.resolver.assetExts.push('wasm');

config.transformer.asyncRequireModulePath = path.join(__dirname, 'src/platform/importAfterStart.js');

// Crash reporting hands these out beside what the app takes of it. The bundler leaves nothing out by itself.
const unusedReporting =
  /\/(feedback|replay|reactrouter|tracing\/(anthropic|google|langchain|langgraph|openai|vercel)|integrations\/(mcp|supabase))/;
config.resolver.resolveRequest = (context, name, platform) => {
  if (!/[\\/]@sentry/.test(context.originModulePath)) return context.resolveRequest(context, name, platform);
  if (unusedReporting.test(name)) return { type: 'empty' };
  // An import that begins when it is used counts as `require`: its core would come twice, as CommonJS and as ES module.
  return context.resolveRequest({ ...context, isESMImport: true }, name, platform);
};

// In a browser a library's modules begin when something of them is used. Our own begin when they are imported: some
// listen from then on.
const ownModules = new Proxy({}, { has: (_, file) => !file.includes('/node_modules/') });
config.transformer.getTransformOptions = async (_, { dev, platform }) => ({
  transform: { inlineRequires: !dev && platform === 'web' && { blockList: ownModules } },
});

module.exports = config;
