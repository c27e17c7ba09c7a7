import { compile } from '../tools/compile.mjs';
import { test } from './shop.ts';

// Journeys always meet the sources as they are now. Playwright runs this only for a build that a chosen journey needs.
test('the app compiles', ({ build }) => compile(build));
