/**
 * Sets the lint rules of the project and, through import zones, the direction in which its folders
 * may depend on each other. The zones are computed first and handed to a single rule in the main
 * entry. Where several entries match a file, the later one decides, so the general rules come
 * first and the exceptions for scripts and tests last.
 */
const importPlugin = require('eslint-plugin-import');
const reactHooks = require('eslint-plugin-react-hooks');
const tseslint = require('typescript-eslint');

/** The layers of the app: each folder may import only from those before it. */
const layers = ['platform', 'core', 'api', 'ui', 'stores', 'screens', 'app'];
/**
 * `app` is cut off because no layer comes after it that it could be forbidden to import. For
 * `stores`, at index 4, the slice from 5 forbids `screens` and `app`; for `platform` it forbids
 * the other six. A new folder is covered only once it has its place in the list.
 */
const layerZones = layers.slice(0, -1).map((layer, index) => ({
  target: `./src/${layer}`,
  from: layers.slice(index + 1).map((later) => `./src/${later}`),
  message: `"src/${layer}" may not import from this folder (see "Layout" in the README).`,
}));
/**
 * The pattern leaves out test files such as `a.test.ts`, so these may import the marketplace
 * directly.
 */
const otherZones = [
  {
    target: './src/**/!(*.test).{ts,tsx}',
    from: ['./marketplace', './e2e'],
    message: 'The app may only call the marketplace by HTTP.',
  },
];

// An entry with nothing but `ignores` takes files out of linting altogether, while `ignores`
// beside other keys only limits that entry. Options of a rule aren't merged between entries: a
// further ban on syntax or imports belongs in the existing list, or it would replace that list for
// the files that both entries match.
module.exports = tseslint.config(
  { ignores: ['node_modules', 'dist', '.expo', 'coverage'] },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    plugins: { import: importPlugin, 'react-hooks': reactHooks },
    settings: {
      'import/resolver': { typescript: { project: './tsconfig.json' } },
      'import/parsers': { '@typescript-eslint/parser': ['.ts', '.tsx'] },
      'import/external-module-folders': ['node_modules'],
    },
    rules: {
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': [
        'error',
        {
          zones: [...layerZones, ...otherZones],
        },
      ],
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      // A promise has to be awaited, have a handler for its failure, or be marked with `void` if it can't fail.
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-require-imports': ['error', { allow: ['\\.(png|webp|ttf|json|svg|wasm)$'] }],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
    },
  },
  {
    files: ['src/**', 'marketplace/**'],
    ignores: ['src/core/utility/amounts.ts', '**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: ':matches(Literal, JSXText)[value=/₹/], TemplateElement[value.raw=/₹/]',
          message: 'Amounts in rupees are written by core/utility/amounts.ts.',
        },
      ],
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/platform/{ScrollView,FlatList}.tsx', '**/*.test.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          name: 'react-native',
          importNames: ['ScrollView', 'FlatList'],
          allowTypeImports: true,
          message: 'Use the component in src/platform, which accepts taps while a field has the focus.',
        },
        {
          name: 'react',
          importNames: ['useEffectEvent'],
          message: 'In an observer, React 19.2 keeps the function of the first render. Use useStableCallback.',
        },
      ],
    },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  {
    // Tests call `require` inside of `jest.mock`, and start the local marketplace.
    files: ['jest/**', 'phone/**', '**/*.test.{ts,tsx}'],
    rules: { '@typescript-eslint/no-require-imports': 'off', 'import/no-restricted-paths': 'off' },
  },
  {
    // Test files call `useMarketplace`, which isn't a React hook in spite of its name.
    files: ['**/*.{test,walk}.{ts,tsx}'],
    rules: { 'react-hooks/rules-of-hooks': 'off' },
  },
);
