// npm start: the local backend and the development server, and how to reach them.
import { mkdirSync, openSync, readFileSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join, relative } from 'node:path';

import { installPackages } from './packages.mjs';
import { bin, freePort, giveUp, option, root, start, workshop } from './tools.mjs';

const lan = option('lan');
const here = '127.0.0.1';
const bundlerLog = join(workshop, 'bundler.log');

/** Where phones on the same network find this machine. */
function lanAddress() {
  const found = Object.values(networkInterfaces())
    .flat()
    .find(
      ({ family, internal, address }) => family === 'IPv4' && !internal && !address.startsWith('169.254.'),
    );
  return found?.address ?? giveUp('This machine has no address on a local network.');
}

async function untilAnswer(address, child) {
  while (child.exitCode === null) {
    try {
      const answer = await fetch(address);
      if (answer.ok) return answer;
    } catch {
      // It is still starting.
    }
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
  // The program that ended has already said why.
  return new Promise(() => {});
}

/** Asks for the page's code once, so that it is built before somebody opens the page and has to wait. */
async function prepare(address) {
  console.log('Preparing the application (up to a minute the first time) …');
  const page = await (await fetch(address)).text();
  const [, script] = /<script src="([^"]+)"/.exec(page) ?? [];
  if (script) await (await fetch(new URL(script, address))).arrayBuffer();
}

/** With phones around, the development server's own terminal with its keys; otherwise its messages go to a file. */
function startBundler(port, settings) {
  const command = ['start', '--port', String(port), lan ? '--lan' : '--localhost'];
  const env = {
    ...process.env,
    ...settings,
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DEPENDENCY_VALIDATION: '1',
    // The QR code would open Expo Go, which can't run this application.
    EXPO_NO_QR_CODE: '1',
  };
  // Not detached: a program outside the terminal's own process group can't read the keyboard.
  if (lan) return start(bin('expo'), command, { stdio: 'inherit', detached: false, env });
  mkdirSync(workshop, { recursive: true });
  const output = openSync(bundlerLog, 'w');
  return start(bin('expo'), command, { stdio: ['ignore', output, output], env });
}

await installPackages();
const host = lan ? lanAddress() : here;
const backendPort = await freePort(Number(option('backend-port') ?? 4400));
const port = await freePort(Number(option('port') ?? 8081));
const address = `http://${lan ? host : 'localhost'}:${port}`;

const reach = lan ? ['--host', '0.0.0.0'] : [];
const backend = start(
  bin('tsx'),
  [
    ...['backend/main.ts', '--port', String(backendPort), '--data', join(workshop, 'data')],
    ...['--application', address, ...reach],
  ],
  { stdio: ['ignore', 'inherit', 'inherit'] },
);
backend.on('exit', (code) => process.exit(code ?? 1));
const people = await untilAnswer(`http://${here}:${backendPort}/__demo/people`, backend);

const bundler = startBundler(port, { EXPO_PUBLIC_LOCAL_BACKEND: `http://${host}:${backendPort}` });
bundler.on('exit', (code) => {
  if (!lan) console.error(readFileSync(bundlerLog, 'utf8'));
  process.exit(code ?? 1);
});
await untilAnswer(`http://${here}:${port}/status`, bundler);
await prepare(`http://${here}:${port}`);

const names = (await people.json()).people.map(
  ({ name, email, provider }) =>
    `  ${name}, ${email}, ${provider === 'password' ? 'with the password above' : '"Continue with Google"'}`,
);
const onPhone = lan
  ? [
      'open a development build (npx expo run:android, npx expo run:ios), shake the phone, and enter',
      `${host}:${port} at "Change Bundle Location" (Android) or "Configure Bundler" (iOS).`,
      "There the account chooser takes a demo member's e-mail.",
    ]
  : ['npm start -- --lan, with the phone on the same network'];
console.log(`
Kelo        ${address}

Demo members
${names.join('\n')}

On a phone  ${onPhone.join('\n            ')}
${lan ? '' : `Messages    ${relative(root, bundlerLog)}\n`}`);
