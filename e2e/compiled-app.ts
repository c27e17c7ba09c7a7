import { compile } from '../tools/compile.mjs';

/** Journeys always meet the sources as they are now. */
export default compile;
