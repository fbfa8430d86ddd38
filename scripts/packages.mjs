// Installs the packages that the lock names. Plain Node: nothing else is there yet.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { giveUp, root, run } from './tools.mjs';

/** npm is a script for a shell on Windows. */
const shell = process.platform === 'win32';

const packages = join(root, 'node_modules');
const lock = join(root, 'package-lock.json');
const read = (file) => JSON.parse(readFileSync(file, 'utf8'));

function installedAsLocked() {
  const installed = join(packages, '.package-lock.json');
  if (!existsSync(installed)) return false;
  const present = read(installed).packages;
  // Optional packages are left out where they don't fit the machine.
  return Object.entries(read(lock).packages).every(
    ([path, { version, optional }]) => !path || optional || present[path]?.version === version,
  );
}

export async function installPackages() {
  if (installedAsLocked()) return;
  console.log('Installing packages (a minute or two) …');
  const code = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { shell });
  if (code !== 0) giveUp('The packages could not be installed: `npm ci` says why above.');
}
