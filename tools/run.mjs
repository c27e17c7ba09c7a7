import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url)).replace(/[\\/]$/, '');

/** An error that its message explains fully: it is shown without a stack. */
export class Stop extends Error {}

/** @param {unknown} error */
export function stopped(error) {
  console.error(error instanceof Stop ? `\n${error.message}` : error);
  process.exit(1);
}

/** @type {Set<import('node:child_process').ChildProcess>} */
const running = new Set();

let ending = false;

// In a terminal Ctrl-C reaches the children by itself; a plain signal to this process does not.
for (const signal of /** @type {const} */ (['SIGINT', 'SIGTERM', 'SIGHUP'])) {
  process.on(signal, () => {
    ending = true;
    for (const child of running) child.kill(signal);
    if (!running.size) process.exit(130);
    setTimeout(() => process.exit(130), 3000).unref();
  });
}
process.on('exit', () => running.forEach((child) => child.kill()));

/**
 * Runs Node.js with the arguments, or another program when `program` names one.
 * Resolves with the exit code; a child ended by a signal counts as 128.
 * @param {string[]} args
 * @param {{ program?: string, env?: Record<string, string>, onOutput?: (text: string) => void }} [options]
 * @returns {Promise<number>}
 */
export function run(args, { program = process.execPath, env, onOutput } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: onOutput ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      // npm is a batch file on Windows
      shell: process.platform === 'win32' && program === 'npm',
    });
    running.add(child);
    for (const stream of [child.stdout, child.stderr]) stream?.setEncoding('utf8').on('data', onOutput ?? (() => {}));
    child.on('error', reject);
    child.on('close', (code) => {
      running.delete(child);
      if (!ending) resolve(code ?? 128);
      else if (!running.size) process.exit(130);
    });
  });
}

/**
 * Runs Node.js, or another program, with the arguments and keeps what it says.
 * @param {string[]} args
 * @param {Record<string, string>} [env]
 * @param {string} [program]
 */
export async function captured(args, env, program) {
  /** @type {string[]} */
  const said = [];
  const code = await run(args, { env, program, onOutput: (text) => said.push(text) });
  return { code, output: said.join('').trim() };
}
