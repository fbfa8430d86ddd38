/** Where builds take their settings from. The exporter is made up: it writes down what it was given. */
import { execFileSync, spawnSync } from 'child_process';
import { copyFileSync, cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'fs';
import { tmpdir } from 'os';
import { join } from 'path';

const root = join(__dirname, '..');
let project: string;

beforeEach(() => {
  // Each test gets a project folder of its own, because the scripts under test write into the
  // folder they run in.
  project = mkdtempSync(join(tmpdir(), 'kelo-release-'));
  const bin = join(project, 'node_modules', '.bin');
  mkdirSync(bin, { recursive: true });
  cpSync(__dirname, join(project, 'scripts'), { recursive: true });
  // The git test below needs `.gitignore`: it relies on its rules and looks for its name in the
  // status.
  for (const file of ['package-lock.json', 'node_modules/.package-lock.json', '.gitignore'])
    copyFileSync(join(root, file), join(project, file));
  // Takes the place of Expo's command: writes its whole environment to `given` in its working
  // folder, then fails without building anything.
  writeFileSync(join(bin, 'expo'), '#!/bin/sh\nenv > given\nexit 1\n', { mode: 0o755 });
  writeFileSync(
    join(project, '.env.production.local'),
    'EXPO_PUBLIC_MIXPANEL_TOKEN=from-file\nEXPO_PUBLIC_SENTRY_DSN="https://a@crashes.invalid/1"\n',
  );
});

afterEach(() => rmSync(project, { recursive: true }));

/** What the exporter knows when this script starts it. */
function given(script: string, more: Record<string, string> = {}) {
  // `env` replaces the environment, so settings from the developer's own shell get in only through
  // `more`. The exit status is ignored, since the exporter fails. If it was never reached, `given`
  // doesn't exist and the read below throws.
  spawnSync(process.execPath, [join('scripts', script), '--build', '--platform', 'web'], {
    cwd: project,
    env: { PATH: process.env.PATH, HOME: process.env.HOME, NODE_ENV: 'test', ...more },
  });
  return readFileSync(join(project, 'given'), 'utf8').split('\n');
}

test('a release takes its settings from its file, and what the environment says first', () => {
  // The token is set in both places and the shell's value wins, because `loadEnvFile` leaves
  // existing variables alone. It also strips the quotes around the address.
  expect(given('release.mjs', { EXPO_PUBLIC_MIXPANEL_TOKEN: 'from-shell' })).toEqual(
    expect.arrayContaining([
      'EXPO_PUBLIC_MIXPANEL_TOKEN=from-shell',
      'EXPO_PUBLIC_SENTRY_DSN=https://a@crashes.invalid/1',
    ]),
  );
});

test('no other build takes them: neither from us nor by the exporter itself', () => {
  const preview = given('preview.mjs');
  expect(preview).toContain('EXPO_NO_DOTENV=1');
  expect(preview.join()).not.toMatch(/MIXPANEL|SENTRY/);
});

test('git leaves the file alone', () => {
  execFileSync('git', ['init', '-q'], { cwd: project });
  // Nothing is committed, so git lists what it doesn't ignore as untracked. Seeing `.gitignore`
  // there proves that the listing works.
  const status = execFileSync('git', ['status', '--porcelain'], { cwd: project, encoding: 'utf8' });
  expect(status).toMatch('.gitignore');
  expect(status).not.toMatch('.env');
});

test('the README names what a release needs', () => {
  const script = "console.log(require('./src/projectConfig').missingSettings.join('\\n'))";
  const needed = execFileSync(process.execPath, ['--require', 'tsx/cjs', '--eval', script], {
    cwd: root,
    env: { PATH: process.env.PATH, NODE_ENV: 'production' },
    encoding: 'utf8',
  });
  // Only names with nothing after the `=` count: `EXPO_PUBLIC_A=` does, `EXPO_PUBLIC_A=1` doesn't.
  const named = readFileSync(join(root, 'README.md'), 'utf8').match(/^EXPO_PUBLIC_\w+(?==$)/gm);
  expect(named?.sort()).toEqual(needed.trim().split('\n').sort());
});
