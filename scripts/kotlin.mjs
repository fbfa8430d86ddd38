// Compiles the application's own Kotlin against the real sources of expo-modules-core, on a machine without Android's tools.
// `androidStubs/` stands in for the few system classes it uses. `npm test -- kotlin` runs it.
import { existsSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';

import { giveUp, run, start, workshop } from './tools.mjs';

const COMPILER = 'kotlin-compiler@2.4.20';
const module = 'modules/kelo-device/android/src/main/java';
const expoCore = 'node_modules/expo-modules-core/android/src';

const home = join(workshop, 'kotlin');
const compiler = join(home, 'node_modules', 'kotlin-compiler');
if (!existsSync(compiler)) {
  mkdirSync(home, { recursive: true });
  const options = ['--prefix', home, '--no-save', '--no-audit', '--no-fund', '--loglevel=error'];
  if ((await run('npm', ['install', ...options, COMPILER], { shell: process.platform === 'win32' })) !== 0)
    giveUp(`${COMPILER} could not be installed: npm says why above.`);
}

const inExpoCore = (path) => `${expoCore}/main/java/expo/modules/kotlin/${path}`;
const sources = [
  module,
  'scripts/androidStubs',
  ...['modules', 'objects', 'providers', 'functions', 'events', 'types'].map(inExpoCore),
  ...['AppContext.kt', 'RuntimeContext.kt'].map(inExpoCore),
  `${expoCore}/withoutCompose/expo/modules/kotlin/views/ModuleDefinitionBuilderComposeExtension.kt`,
];
const said = await new Promise((resolve) => {
  const classes = ['-cp', join(compiler, 'lib', '*'), 'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler'];
  const coroutines = join(compiler, 'lib', 'kotlinx-coroutines-core-jvm.jar');
  const options = ['-no-reflect', '-nowarn', '-kotlin-home', compiler, '-cp', coroutines];
  // The compiler runs only briefly: without Java's slow optimising it ends sooner.
  const machine = ['-Xmx2g', '-XX:TieredStopAtLevel=1', '-XX:+UseSerialGC'];
  const child = start('java', [...machine, ...classes, ...options, '-d', join(home, 'out'), ...sources], {
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  let text = '';
  child.stderr.setEncoding('utf8').on('data', (more) => (text += more));
  child.on('error', (error) => resolve(error.message));
  child.on('close', () => resolve(text));
});

// The rest of Android isn't here, so expo-modules-core itself never compiles without errors. Only errors in our own
// files count.
const complaints = said.split(/^(?=\S+\.(?:kt|java):\d+:\d+: )/m);
const isAbout = (path) => (complaint) => complaint.startsWith(path);
if (!complaints.some(isAbout(expoCore))) giveUp(`The compiler did not run:\n${said.slice(-2000)}`);
const ours = complaints.filter(isAbout(module));
if (ours.length) giveUp(ours.join(''));
console.log('The Kotlin compiles.');
