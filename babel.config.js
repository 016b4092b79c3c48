/** Replaces `import()` by `require` in tests, because Jest runs CommonJS modules. */
const importByRequire = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(MODULE))');
  return {
    visitor: {
      Import({ parentPath }) {
        parentPath.replaceWith(load({ MODULE: parentPath.node.arguments[0] }));
      },
    },
  };
};

module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // The preset doesn't compile `??=`, which the old browsers of cheap phones can't parse.
  plugins: [api.env('test') ? importByRequire : '@babel/plugin-transform-logical-assignment-operators'],
});
