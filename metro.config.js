const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

const script = (name) => require('tsx/cjs/api').require(`./scripts/${name}.ts`, __filename);
// Creates files that the app imports: a font with the published icons that the code uses, and the map library's text.
script('publishedIcons').makePublishedIcons();
script('leafletText').makeLeafletText();

// The bundler caches compiled code, which contains the settings. So each combination of settings needs its own cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// The player of Lottie animations for browsers is a WebAssembly file.
config.resolver.assetExts.push('wasm');

config.transformer.asyncRequireModulePath = path.join(__dirname, 'src/platform/importAfterStart.js');

// Parts of the crash-reporting library that the app doesn't use. The bundler would include them all the same.
const unusedReporting =
  /\/(feedback|replay|reactrouter|tracing\/(anthropic|google|langchain|langgraph|openai|vercel)|integrations\/(mcp|supabase))/;
config.resolver.resolveRequest = (context, name, platform) => {
  if (!/[\\/]@sentry/.test(context.originModulePath)) return context.resolveRequest(context, name, platform);
  if (unusedReporting.test(name)) return { type: 'empty' };
  // With `inlineRequires` (below), some imports would count as `require`, and the bundle would contain the library's
  // core twice: as an ES module and as CommonJS.
  return context.resolveRequest({ ...context, isESMImport: true }, name, platform);
};

// In a build for browsers, a library's module runs only when it is first used (`inlineRequires`). The app's own modules
// run when they are imported, because some of them start to listen to events then.
const ownModules = new Proxy({}, { has: (_, file) => !file.includes('/node_modules/') });
config.transformer.getTransformOptions = async (_, { dev, platform }) => ({
  transform: { inlineRequires: !dev && platform === 'web' && { blockList: ownModules } },
});

module.exports = config;
