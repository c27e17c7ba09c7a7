/*
 * Builds the lint rules as a list of blocks, each applying to the files that its patterns match. A
 * file takes the settings of every matching block in order, so general rules come first and
 * narrower places adjust them. The strings and the property list above the export are shared, so
 * that several rules ban the same things with the same explanation. Type information comes from
 * the TypeScript project service, which the type-checked rules depend on.
 */
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';
import imports from './tools/import-walls.mjs';

/**
 * Shown by two bans that complement each other: one on importing ChangeDetectorRef or NgZone, one
 * on touching markForCheck on any object, however it was obtained.
 */
const useSignals = 'Views follow signals; nothing has to tell them about a change.';
/**
 * The bans with this message are listed by hand, so a change to the supported browsers lifts none
 * of them by itself.
 */
const tooNew = 'The oldest web views that the shops run in (.browserslistrc) lack it.';

/**
 * An entry with an object matches that name only: URL.parse is reported, JSON.parse is not. An
 * entry without one matches the property on anything. A bare requestIdleCallback() is no property
 * access, so the app block bans it as a global too.
 */
const bannedProperties = [
  { property: 'markForCheck', message: useSignals },
  { object: 'URL', property: 'canParse', message: tooNew },
  { object: 'URL', property: 'parse', message: tooNew },
  { object: 'AbortSignal', property: 'any', message: tooNew },
  ...['checkVisibility', 'requestIdleCallback', 'showPopover', 'togglePopover'].map((property) => ({
    property,
    message: tooNew,
  })),
];

/**
 * When two blocks set one rule, the later options replace the earlier ones and are not merged.
 * That is why the block for core/requests repeats bannedProperties: it drops only the postApiCall
 * ban, and would lose the others without the spread. It must also stay after the src/app block to
 * win. The syntax selector there reports `count = signal(0)` and a protected field alike, but
 * passes `readonly count`, `private count` and `#count`. Inline templates are extracted by the
 * processor and then linted by the HTML block.
 */
export default defineConfig(
  globalIgnores(['dist/', '.angular/', 'test-results/', 'playwright-report/', 'phones/']),
  {
    files: ['**/*.ts', '**/*.mjs', '**/*.js'],
    extends: [tseslint.configs.recommendedTypeChecked, tseslint.configs.strict],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname } },
    plugins: { imports },
    linterOptions: { reportUnusedDisableDirectives: 'error' },
    rules: {
      'imports/walls': 'error',
      'no-console': ['error', { allow: ['info', 'warn', 'error'] }],
      eqeqeq: 'error',
      'prefer-const': 'error',
      'no-else-return': 'error',
      'no-return-assign': 'error',
      'object-shorthand': 'error',
      '@typescript-eslint/consistent-type-definitions': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      '@typescript-eslint/no-floating-promises': [
        'error',
        { allowForKnownSafeCalls: [{ from: 'package', package: 'node:test', name: ['test', 'describe'] }] },
      ],
      // a promise that is returned out of a `try` escapes its `catch` and `finally`
      '@typescript-eslint/return-await': ['error', 'error-handling-correctness-only'],
      // such as Validators.required
      '@typescript-eslint/unbound-method': ['error', { ignoreStatic: true }],
    },
  },
  {
    // the rules do not see the types that comments give; and in a test a wrong guess at a type fails by itself
    files: ['**/*.mjs', '**/*.spec.ts', '**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-unsafe-argument': 'off',
      '@typescript-eslint/no-unsafe-assignment': 'off',
      '@typescript-eslint/no-unsafe-call': 'off',
      '@typescript-eslint/no-unsafe-member-access': 'off',
      '@typescript-eslint/no-unsafe-return': 'off',
      '@typescript-eslint/unbound-method': 'off',
    },
  },
  {
    // the stand-in answers from tables of its own, whose rows it knows, and reads as text whatever it is sent
    files: ['services/**/*.ts'],
    rules: { '@typescript-eslint/no-non-null-assertion': 'off', '@typescript-eslint/no-base-to-string': 'off' },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      'no-console': ['error', { allow: ['warn', 'error'] }],
      '@angular-eslint/component-selector': [
        'error',
        { type: 'element', prefix: ['app', 'ecommerce'], style: 'kebab-case' },
      ],
      '@angular-eslint/no-uncalled-signals': 'error',
      '@angular-eslint/computed-must-return': 'error',
      '@angular-eslint/directive-selector': ['error', { type: 'attribute', prefix: 'app', style: 'camelCase' }],
      // a class made by its own factory takes constructor arguments
      '@angular-eslint/prefer-inject': 'off',
      // a block can be a class without members
      '@typescript-eslint/no-extraneous-class': ['error', { allowWithDecorator: true }],
    },
  },
  {
    files: ['src/app/**/*.ts'],
    ignores: ['**/*.spec.ts', '**/testing/**'],
    rules: {
      '@angular-eslint/prefer-on-push-component-change-detection': 'error',
      '@angular-eslint/prefer-signals': 'error',
      'no-restricted-syntax': [
        'error',
        {
          selector:
            ':matches(PropertyDefinition[key.type!="PrivateIdentifier"], TSParameterProperty)[readonly!=true][accessibility!="private"]',
          message: 'What a template or another class can read is readonly: a signal, if it changes.',
        },
      ],
      'no-restricted-imports': [
        'error',
        { name: '@angular/core', importNames: ['ChangeDetectorRef', 'NgZone'], message: useSignals },
      ],
      'no-restricted-globals': ['error', { name: 'requestIdleCallback', message: tooNew }],
      'no-restricted-properties': [
        'error',
        ...bannedProperties,
        { property: 'postApiCall', message: 'Ask the services through ServiceRequests.' },
      ],
    },
  },
  {
    files: ['src/app/core/requests/**/*.ts'],
    rules: { 'no-restricted-properties': ['error', ...bannedProperties] },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
);
