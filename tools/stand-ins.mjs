/** URLs that only a browser on the same machine can reach. */
export const onThisMachine = /^https?:\/\/(localhost|[^/]+\.localhost|127\.[\d.]+|\[::1\])([:/]|$)/;
/** The keys say what they are; the number is the iv that goes with them. */
const sampleKey = /^(stand-in-|standIn[A-Z]|00112233445566778899aabbccddeeff$)/;

/** No real host, URL or e-mail address ends so. */
const madeUp = /\.example(?![\w-]|\.\w)/;

/** An app's id that stores refuse. */
const sampleApp = /^(com\.)?example\.[\w.]+$/;

/**
 * All texts of the settings, each with where it stands, such as "environment.apiURL".
 * @param {unknown} value the settings, or a part of them
 * @param {string} [path] where that part stands
 * @returns {[path: string, text: string][]}
 */
export function textsIn(value, path = '') {
  if (typeof value === 'string') return [[path, value]];
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([key, part]) => textsIn(part, path ? `${path}.${key}` : key));
}

/**
 * The settings with which a shop still turns to the stand-in services, or to made-up hosts.
 * @param {unknown} settings
 */
export const standInsIn = (settings) =>
  textsIn(settings)
    .filter(([, text]) => [onThisMachine, sampleKey, madeUp, sampleApp].some((test) => test.test(text)))
    .map(([path]) => path);
