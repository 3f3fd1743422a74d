/*
 * This configuration turns the project's import layers, its barrels and the limits of its engines
 * into lint errors. The constants build rule options, and the exported list applies them to sets
 * of files. When several entries match a file and set the same rule, ESLint takes the options of
 * the last one and doesn't merge them. Entries therefore repeat shared parts such as `syntaxRules`
 * and `localBackend`, and their order matters.
 */
import { readFileSync } from 'node:fs';

import reactHooks from 'eslint-plugin-react-hooks';
import importSort from 'eslint-plugin-simple-import-sort';
import tseslint from 'typescript-eslint';

import { importDirection } from './scripts/importDirection.mjs';

// A layer may import the layers below it, never one above.
const layers = [
  ['testing'],
  ['app'],
  ['screens', 'screens_duskleaf'],
  ['components'],
  ['hooks'],
  ['flows'],
  ['state'],
  ['services'],
  ['utils'],
  ['platform'],
  ['models', 'theme', 'assets'],
];

// Outside src/components, anything that a barrel exports must be imported from that barrel.
const barrelPaths = ['DesignKit', 'CommonComponents'].flatMap(barrel => {
  // The barrel is read as text, relative to this file, so a new export is covered without a change
  // here.
  const source = readFileSync(new URL(`src/components/${barrel}.ts`, import.meta.url), 'utf8');
  // For example, `export { Card, type CardProps } from './Card'` restricts `Card` and `CardProps`
  // on the path `@/components/Card`. The braces may span lines, since `[^}]+` matches line breaks
  // too. For `A as B` the first word, `A`, is taken, which is the name in the component's own
  // file. The empty piece after a trailing comma has no match and is dropped by `?? []`. Exports
  // in another form, such as `export *`, are not picked up.
  return [...source.matchAll(/export (?:type )?{([^}]+)} from '\.\/(.+)'/g)].map(([, names, file]) => ({
    name: `@/components/${file}`,
    importNames: names.split(',').flatMap(name => /(?:type )?(\w+)/.exec(name.trim())?.[1] ?? []),
    message: `Import it from @/components/${barrel}.`,
  }));
});

// Inside src/components, a barrel would be an import cycle.
const barrels = { group: ['**/DesignKit', '**/CommonComponents'], message: "Import the component's own file." };

/**
 * Type imports may pass because they are erased in compilation and bring no backend code along.
 */
const localBackend = {
  group: ['**/backend/*'],
  message: 'The local backend is never part of the app.',
  allowTypeImports: true,
};

/**
 * Both entries match files in `src/components`, and there the second one replaces the options of
 * the first. That lifts `barrelPaths`, so components can import each other's files, but it also
 * means that `localBackend` has to be listed again.
 */
const appImportRules = [
  {
    files: ['src/**'],
    ignores: ['**/*.test.{ts,tsx}', 'src/testing/**'],
    plugins: { local: { rules: { 'import-direction': importDirection } } },
    rules: {
      'local/import-direction': ['error', layers],
      '@typescript-eslint/no-restricted-imports': ['error', { paths: barrelPaths, patterns: [localBackend] }],
    },
  },
  {
    files: ['src/components/**'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { patterns: [localBackend, barrels] }] },
  },
];

/**
 * These selectors apply to the phone and web builds alike. The first one tests the local name:
 * `import { Header }` is reported, while `import { Header as CommonHeader }` passes.
 */
const syntaxRules = [
  {
    selector: 'ImportDeclaration[source.value="@/components/CommonComponents"] > ImportSpecifier[local.name="Header"]',
    message: 'Import it as CommonHeader: DesignKit has another Header.',
  },
  {
    selector: 'ExportNamedDeclaration > VariableDeclaration[kind="let"]',
    message: 'The browser build copies an export once: export a function that reads it.',
  },
  {
    selector:
      'ExportNamedDeclaration > * > VariableDeclarator > ObjectPattern :matches(AssignmentPattern, RestElement, ObjectPattern)',
    message: 'The browser build drops such an export: declare it by itself.',
  },
  {
    // What isn't accessible is no control: it focuses a field or closes the keyboard.
    selector:
      'JSXOpeningElement[name.name=/^(Pressable|Touchable(?!Debounce).+|Text)$/]:has(> JSXAttribute[name.name="onPress"]):not(:has(> JSXAttribute[name.name="accessible"])):not(:has([callee.name="takePress"]))',
    message: 'Use TouchableDebounce or TextLink, which ignore the second tap of a press that closed what lay there.',
  },
];

// What Hermes, the phones' engine, lacks or does differently. Node and browsers hide it.
const hermesRules = {
  'no-restricted-syntax': [
    'error',
    ...syntaxRules,
    {
      selector: ':matches(Literal[regex.pattern=/\\(\\?<\\w/], TemplateElement[value.raw=/\\(\\?<\\w/])',
      message: 'On phones, the matches of matchAll have no groups: take a capture by its position.',
    },
    {
      selector:
        'CallExpression[callee.property.name="format"] > MemberExpression > CallExpression[callee.name="dayjs"][arguments.length=1]',
      message: 'Phones can read only ISO dates: formatDate shows nothing for others.',
    },
  ],
  'no-restricted-globals': ['error', { name: 'FinalizationRegistry', message: 'Phones lack it.' }],
  'no-restricted-properties': [
    'error',
    ...['toSorted', 'toReversed', 'with'].map(property => ({
      property,
      message: 'Phones lack it on some or all arrays: change a copy.',
    })),
    ...['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale'].map(property => ({
      object: 'Intl',
      property,
      message: 'Phones lack it.',
    })),
    ...['toLocaleLowerCase', 'toLocaleUpperCase'].map(property => ({
      property,
      message: "Its result depends on the phone's language: use toLowerCase or toUpperCase.",
    })),
  ],
};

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
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
    },
  },
  {
    files: ['src/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'react',
          importNames: ['useEffectEvent'],
          message: 'It goes stale inside memo: use the one in @/platform/react.',
        },
        {
          name: 'react-native',
          importNames: ['Modal'],
          message: 'It would cover a screen that a link or a push message opens: use ScreenModal.',
        },
      ],
      'no-restricted-syntax': ['error', ...syntaxRules],
    },
  },
  { files: ['src/**'], ignores: ['**/*.{test,web}.{ts,tsx}', 'src/testing/**'], rules: hermesRules },
  {
    files: ['src/**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-properties': [
        'error',
        { object: 'fireEvent', property: 'press', message: 'Use press from @/testing.' },
        { object: 'jest', property: 'advanceTimersByTime', message: 'Use wait from @/testing.' },
        { object: 'jest', property: 'advanceTimersByTimeAsync', message: 'Use wait from @/testing.' },
      ],
    },
  },
  ...appImportRules,
  {
    files: ['src/services/**/*Apis.ts', 'src/services/endpoint.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '^(?!@/services/endpoint$)',
              allowTypeImports: true,
              message: 'The local backend loads this file in Node: import only types.',
            },
          ],
        },
      ],
    },
  },
);
