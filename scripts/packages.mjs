// Installs the packages that the lock names. Plain Node: nothing else is there yet.
import { execFileSync } from 'node:child_process';
import { cpSync, existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { giveUp, root, run, workshop } from './tools.mjs';

const SIGN_OF_LIFE_MS = 20_000;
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

const install = (folder) =>
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: folder, shell });

/**
 * Our lock names no registry, so npm would ask for the address of every package: a third of the whole time. Here the
 * addresses are filled in, with the registry that this machine uses.
 */
async function installWithAddresses() {
  const registry = execFileSync('npm', ['config', 'get', 'registry'], { shell, encoding: 'utf8' });
  const known = read(lock);
  for (const [path, found] of Object.entries(known.packages)) {
    const name = found.name ?? path.split('node_modules/').at(-1);
    const file = `${name.split('/').at(-1)}-${found.version}.tgz`;
    if (path && !found.resolved) found.resolved = `${registry.trim().replace(/\/$/, '')}/${name}/-/${file}`;
  }
  const place = join(workshop, 'packages');
  rmSync(place, { recursive: true, force: true });
  mkdirSync(place, { recursive: true });
  cpSync(join(root, 'package.json'), join(place, 'package.json'));
  writeFileSync(join(place, 'package-lock.json'), JSON.stringify(known));
  const code = await install(place);
  if (code === 0) {
    rmSync(packages, { recursive: true, force: true });
    renameSync(join(place, 'node_modules'), packages);
  }
  rmSync(place, { recursive: true, force: true });
  return code;
}

export async function installPackages() {
  if (installedAsLocked()) return;
  console.log('Installing packages (a minute or two) …');
  const begun = Date.now();
  const sayMore = setInterval(
    () => console.log(`  still installing, ${Math.round((Date.now() - begun) / 1000)} s`),
    SIGN_OF_LIFE_MS,
  );
  // Not every registry keeps its packages where most do.
  const code = (await installWithAddresses()) && (await install(root));
  clearInterval(sayMore);
  if (code !== 0) giveUp('The packages could not be installed: `npm ci` says why above.');
}
