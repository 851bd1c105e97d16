/*
 * Sets the lint rules for the app, its server and its tests, above all which part may import what.
 * The constants hold restrictions and selectors for the syntax tree, and the list at the end joins
 * them into blocks for certain folders. A file gets the blocks that match it in their order, from
 * the general rules for TypeScript to the exceptions for single folders.
 */
import reactHooks from 'eslint-plugin-react-hooks';
import simpleImportSort from 'eslint-plugin-simple-import-sort';
import tseslint from 'typescript-eslint';

/** Packages that exist on the phone alone: only a file of src/platform may import them. */
const phoneOnly = [
  '@preeternal/react-native-cookie-manager',
  '@react-native-community/datetimepicker',
  '@sentry/react-native',
  'expo-calendar*',
  'expo-file-system*',
  'expo-intent-launcher',
  'expo-notifications',
  'expo-secure-store',
  'expo-sharing',
  'expo-sqlite',
  'react-native-mmkv',
  'react-native-onesignal',
  'react-native-view-shot',
  'react-native-webview',
];

/**
 * The names are patterns: `expo-calendar*` also covers packages that only begin like this.
 */
const phoneOnlyPattern = {
  group: phoneOnly,
  message: 'Only src/platform may import packages that exist on the phone alone.',
};
const noDayjs = {name: 'dayjs', importNames: ['default'], message: 'Take `dayjs` from @/core/common/dayjs.'};
const noPlatform = {name: 'react-native', importNames: ['Platform'], message: 'Ask src/platform instead.'};

/**
 * Refuses `import React from 'react'` and `import {memo} from 'react'`, while `import {useState}
 * from 'react'` passes.
 */
const ownMemo = {
  name: 'react',
  importNames: ['default', 'memo'],
  message: 'Import single names, and `memo` from `@/core/theme/memo`, which follows the colours.',
};

/**
 * Refuses `import type {X}` but lets `import type * as X` pass, since a namespace can't be written
 * with `type` inside braces.
 */
const wholeTypeImport = {
  selector: 'ImportDeclaration[importKind="type"]:not(:has(ImportNamespaceSpecifier))',
  message: 'Write `import {type X}`.',
};

/**
 * Matches calls of the colour functions by their bare name, and any read of a member of
 * `LanguageText`.
 */
const look =
  ':matches(CallExpression[callee.name=/^(BackgroundColor|TextColor|BorderColor|colorWithOpacity|colorOnTheme)$/], ' +
  'MemberExpression[object.name="LanguageText"])';
/**
 * Serves the second selector below; the first finds reads outside any function, which run once
 * when the module loads. The second finds reads in `useMemo` or `useState`: `useMemo(() =>
 * TextColor())` is refused, but `useMemo(() => () => TextColor())` passes, as the inner function
 * reads only when it is called.
 */
const kept = 'CallExpression[callee.name=/^use(Memo|State)$/]';
/** The event, the language and the dark mode change colours and texts under an open screen. */
const keptLook = [`${look}:not(:function *)`, `${kept} ${look}:not(${kept} :function :function *)`].map(selector => ({
  selector,
  message: 'Read colours and texts while drawing: one that is kept stays as it was.',
}));

/** The files behind `Common`. */
const helpers = [
  'addresses',
  'dates',
  'distance',
  'escapeRegExp',
  'fileHelpers',
  'formHelpers',
  'recordHelpers',
  'sessionHelpers',
  'text',
  'videoLinks',
];

/**
 * Where two blocks set the same rule for a file, the later one replaces the options and doesn't
 * add to them. That is why the block with the helpers names `noPlatform`, `ownMemo` and the
 * phone's packages again, and the one with `keptLook` repeats `wholeTypeImport`: left out there,
 * they would no longer hold in those folders.
 */
export default tseslint.config(
  {ignores: ['node_modules', 'dist', 'build', '.expo', '.data', 'android', 'public', 'src/assets', 'coverage']},
  {
    files: ['**/*.ts', '**/*.tsx'],
    plugins: {
      '@typescript-eslint': tseslint.plugin,
      'react-hooks': reactHooks,
      'simple-import-sort': simpleImportSort,
    },
    languageOptions: {
      parser: tseslint.parser,
      parserOptions: {project: ['./tsconfig.json', './tsconfig.android.json'], tsconfigRootDir: import.meta.dirname},
    },
    linterOptions: {reportUnusedDisableDirectives: 'error'},
    rules: {
      'no-console': ['error', {allow: ['warn', 'error']}],
      'no-restricted-syntax': ['error', wholeTypeImport],
      '@typescript-eslint/consistent-type-imports': ['error', {fixStyle: 'inline-type-imports'}],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      'react-hooks/exhaustive-deps': 'error',
      'react-hooks/rules-of-hooks': 'error',
      // Packages, then the app's own files.
      'simple-import-sort/imports': [
        'error',
        {
          groups: [
            ['^node:', '^@?\\w'],
            ['^@/', '^\\.'],
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/platform/**', 'src/core/theme/memo.tsx'],
    rules: {
      'no-restricted-imports': ['error', {paths: [noPlatform, ownMemo], patterns: [phoneOnlyPattern]}],
    },
  },
  {
    files: ['src/{state,ui,app,features,showcase}/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            noPlatform,
            ownMemo,
            ...helpers.map(name => ({name: `@/core/common/${name}`, message: 'Call it by `Common`.'})),
          ],
          patterns: [phoneOnlyPattern],
        },
      ],
    },
  },
  {
    files: ['src/{state,ui,app,features}/**'],
    ignores: ['**/*.test.*'],
    rules: {'no-restricted-syntax': ['error', wholeTypeImport, ...keptLook]},
  },
  {files: ['server/**', 'e2e/**', 'scripts/**', 'bench/**'], rules: {'no-console': 'off'}},
);
