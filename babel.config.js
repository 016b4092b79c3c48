/** Jest runs CommonJS modules: there, code that is loaded when it is needed comes by `require`. */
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
  // The preset leaves `??=` as it is, which browsers of cheap phones can't read.
  plugins: [api.env('test') ? importByRequire : '@babel/plugin-transform-logical-assignment-operators'],
});
