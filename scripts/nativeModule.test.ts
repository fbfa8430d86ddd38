/**
 * The application's own native module. If it is missing from the repository or isn't registered, nothing reports that.
 */
import { execFileSync, spawnSync } from 'child_process';
import { existsSync } from 'fs';
import { join } from 'path';

const root = join(__dirname, '..');
const home = join(root, 'modules', 'kelo-device');

type Linked = {
  packageName: string;
  projects?: { modules: { classifier: string }[] }[];
  pods?: { podName: string }[];
  modules?: { class: string }[];
};
/**
 * Asks Expo's own autolinking what it finds, with the Node that runs the test. Gives `undefined`
 * if the module isn't among the answers; a failing command throws.
 */
function linked(platform: 'android' | 'apple') {
  const command = join(
    root,
    'node_modules',
    'expo-modules-autolinking',
    'bin',
    'expo-modules-autolinking.js',
  );
  const answer = execFileSync(process.execPath, [command, 'resolve', '-p', platform, '--json'], {
    cwd: root,
    encoding: 'utf8',
  });
  const { modules } = JSON.parse(answer) as { modules: Linked[] };
  return modules.find(({ packageName }) => packageName === 'kelo-device');
}

it('is found on both platforms, with its classes', () => {
  // If nothing was found, `project` is `undefined` and the test fails at `project.modules`.
  // `others` must be empty, so a second Android project would be noticed.
  const [project, ...others] = linked('android')?.projects ?? [];
  expect(others).toEqual([]);
  expect(project.modules.map(({ classifier }) => classifier)).toEqual(['com.kelo.device.KeloDeviceModule']);
  const found = linked('apple');
  expect(found?.pods?.map(({ podName }) => podName)).toEqual(['KeloDevice']);
  expect(found?.modules?.map((each) => each.class)).toEqual(['KeloDeviceModule']);
});

it.each([
  'android/build.gradle',
  'android/src/main/AndroidManifest.xml',
  'android/src/main/java/com/kelo/device/KeloDeviceModule.kt',
  'android/src/main/java/com/kelo/device/PolicyActivity.kt',
  'ios/KeloDevice.podspec',
  'ios/KeloDeviceModule.swift',
])('has %s in every clone', (file) => {
  expect(existsSync(join(home, file))).toBe(true);
  // In a copy of the sources without a git repository this says nothing.
  const ignored = spawnSync('git', ['check-ignore', '--no-index', join(home, file)], { encoding: 'utf8' });
  // Git prints the path if a rule ignores it. `--no-index` applies the rules to files already
  // committed as well. Exit code 1 means "not ignored" here, which is why `spawnSync` is used:
  // `execFileSync` would throw on it.
  expect(ignored.stdout).toBe('');
});
