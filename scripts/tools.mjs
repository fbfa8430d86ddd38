// What the scripts share. Plain Node: it also runs before anything is installed.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..');
/** Builds, logs and the development backend's data. Deleting it is always safe. */
export const workshop = join(root, '.kelo');

export const bin = (name) => join(root, 'node_modules', '.bin', name);

/** Ends the script with a sentence that says what to do. */
export function giveUp(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

/** `--port 4500` gives "4500", a lone `--lan` gives true. */
export function option(name) {
  const at = process.argv.indexOf(`--${name}`);
  if (at < 0) return undefined;
  const value = process.argv[at + 1];
  return value === undefined || value.startsWith('--') ? true : value;
}

const running = new Set();
process.on('exit', () => running.forEach((end) => end()));
const SIGNALS = { SIGINT: 130, SIGTERM: 143, SIGHUP: 129 };

/** Starts a program that ends, with everything it has started, when this script ends. */
export function start(command, args, options = {}) {
  // A script that handles a signal itself keeps its own way to end.
  for (const [signal, code] of Object.entries(SIGNALS))
    if (!process.listenerCount(signal)) process.on(signal, () => process.exit(code));
  // In a process group of its own, so that its children can be ended with it.
  const detached = process.platform !== 'win32';
  const child = spawn(command, args, { cwd: root, detached, ...options });
  const isGroup = options.detached ?? detached;
  const end = () => {
    try {
      if (isGroup) process.kill(-child.pid, 'SIGTERM');
      else child.kill();
    } catch {
      // It has ended already.
    }
  };
  running.add(end);
  child.on('exit', () => running.delete(end));
  return child;
}

/** Runs a program to its end and gives its exit code. */
export const run = (command, args, options) =>
  new Promise((resolve) => {
    const child = start(command, args, { stdio: 'inherit', ...options });
    child.on('error', (error) => {
      console.error(error.message);
      resolve(1);
    });
    child.on('exit', (code) => resolve(code ?? 1));
  });

/** The wanted port, or the next one that nobody holds. */
export async function freePort(wanted) {
  for (let port = wanted; port < wanted + 50; port++) {
    const free = await new Promise((resolve) => {
      const probe = createServer();
      probe.once('error', () => resolve(false));
      probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
    });
    if (free) return port;
  }
  return giveUp(`No free port from ${wanted} on.`);
}

/** Every file in a folder and the folders inside it; a file gives itself. */
export function filesUnder(path) {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesUnder(join(path, name)));
}

/** Changes with any of the files that these paths hold. */
export function hashOf(paths) {
  const hash = createHash('sha256');
  for (const file of paths.flatMap((path) => filesUnder(join(root, path))))
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update('\0').update(readFileSync(file));
  return hash.digest('hex');
}

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find((file) => existsSync(file));

function foundBrowser(hasWindow) {
  const named = process.env.CHROMIUM;
  if (named) return existsSync(named) ? named : undefined;
  // This browser has no window and does the same with a sixth less work.
  const windowless = hasWindow ? [] : ['chromium-headless-shell'];
  return (
    [...windowless, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
      .map(onPath)
      .find(Boolean) ??
    [
      '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
      '/Applications/Chromium.app/Contents/MacOS/Chromium',
      'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
    ].find((file) => existsSync(file))
  );
}

/** Where Chromium or Chrome is. On a Debian machine that has neither it is installed. */
export async function browser({ hasWindow = false } = {}) {
  const found = foundBrowser(hasWindow);
  if (found) return found;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …');
    const options = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    await run('apt-get', ['update', '-qq'], options);
    for (const name of ['chromium-headless-shell', 'chromium'])
      if (!foundBrowser(hasWindow))
        await run(
          'apt-get',
          ['install', '-y', '-qq', '--no-install-recommends', name, 'fonts-liberation'],
          options,
        );
  }
  const installed = foundBrowser(hasWindow);
  if (installed) return installed;
  throw new Error(
    'The roads need Chromium or Chrome. Install one, or name its program in the setting CHROMIUM.',
  );
}
