const importPlugin = require('eslint-plugin-import');
const reactHooks = require('eslint-plugin-react-hooks');
const tseslint = require('typescript-eslint');

/** The floors of the house: each folder imports only from those before it. */
const floors = ['platform', 'core', 'api', 'ui', 'stores', 'screens', 'app'];
const layerZones = floors.slice(0, -1).map((floor, index) => ({
  target: `./src/${floor}`,
  from: floors.slice(index + 1).map((above) => `./src/${above}`),
  message: `"${floor}" knows nothing of the floors above it.`,
}));
const otherZones = [
  {
    target: './src/**/!(*.test).{ts,tsx}',
    from: ['./marketplace', './e2e'],
    message: 'The app knows the marketplace only over HTTP.',
  },
];

module.exports = tseslint.config(
  { ignores: ['node_modules', 'dist', '.expo', '**/*.config.js', 'coverage'] },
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
      // A promise is awaited, handles its failure, or is marked by `void` as one that can't fail.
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
          message: 'Those in src/platform lose no tap.',
        },
      ],
    },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
  {
    // A stand-in is required inside the call that sets it up, and tests start the marketplace that they talk to.
    files: ['jest/**', '**/*.test.{ts,tsx}'],
    rules: { '@typescript-eslint/no-require-imports': 'off', 'import/no-restricted-paths': 'off' },
  },
  {
    // `useMarketplace` stands at the top of a test file and is no hook of React.
    files: ['**/*.test.{ts,tsx}'],
    rules: { 'react-hooks/rules-of-hooks': 'off' },
  },
);
