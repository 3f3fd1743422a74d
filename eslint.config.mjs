import reactHooks from 'eslint-plugin-react-hooks';
import importSort from 'eslint-plugin-simple-import-sort';
import tseslint from 'typescript-eslint';

// Each room may read the rooms below it, never one above.
const rooms = [
  ['app'],
  ['screens', 'screens_duskleaf'],
  ['components', 'hooks'],
  ['state', 'services'],
  ['platform', 'utils', 'theme', 'models', 'assets'],
];

const direction = rooms.slice(1).map((floor, index) => ({
  files: floor.map(room => `src/${room}/**/*.{ts,tsx}`),
  ignores: ['**/*.test.{ts,tsx}'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: rooms
              .slice(0, index + 1)
              .flatMap(above => above.flatMap(room => [`@/${room}/*`, `**/../${room}/*`])),
            message: 'Imports run one way: screens, then components and hooks, then state and services, then the rest.',
          },
          { group: ['**/backend/*'], message: 'The local backend is never part of the app.', allowTypeImports: true },
        ],
      },
    ],
  },
}));

export default tseslint.config(
  { ignores: ['node_modules/', 'dist/', '.cache/', 'android/', 'ios/', '.expo/'] },
  ...tseslint.configs.recommended,
  { files: ['src/**'], plugins: { 'react-hooks': reactHooks }, rules: reactHooks.configs.recommended.rules },
  {
    plugins: { 'import-sort': importSort },
    rules: {
      'import-sort/imports': [
        'error',
        { groups: [['^\\u0000'], ['^node:'], ['^@?\\w'], ['^@/'], ['^\\.\\.'], ['^\\.']] },
      ],
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
    },
  },
  {
    files: ['src/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        { name: 'react', importNames: ['useEffectEvent'], message: 'It goes stale inside memo: take that of @/utils.' },
      ],
    },
  },
  ...direction,
);
