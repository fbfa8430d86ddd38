// npm start: the local backend and the development server, and how to reach them.
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';

import { bin, freePort, giveUp, installPackages, option, start, workshop } from './tools.mjs';

const lan = option('lan');
const here = '127.0.0.1';

/** Where phones on the same network find this machine. */
function lanAddress() {
  const found = Object.values(networkInterfaces())
    .flat()
    .find(
      ({ family, internal, address }) => family === 'IPv4' && !internal && !address.startsWith('169.254.'),
    );
  return found?.address ?? giveUp('This machine has no address on a local network.');
}

async function untilAnswer(address, child, what) {
  for (;;) {
    if (child.exitCode !== null) giveUp(`${what} ended, see above.`);
    try {
      const answer = await fetch(address);
      if (answer.ok) return answer;
    } catch {
      // It is still starting.
    }
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
}

installPackages();
const host = lan ? lanAddress() : here;
const backendPort = await freePort(Number(option('backend-port') ?? 4400));
const port = await freePort(Number(option('port') ?? 8081));

const data = join(workshop, 'data');
const reach = lan ? ['--host', '0.0.0.0'] : [];
const backend = start(
  bin('tsx'),
  ['backend/main.ts', '--port', String(backendPort), '--data', data, ...reach],
  {
    stdio: ['ignore', 'inherit', 'inherit'],
  },
);
const people = await untilAnswer(`http://${here}:${backendPort}/__demo/people`, backend, 'The backend');

const bundler = start(bin('expo'), ['start', '--port', String(port), lan ? '--lan' : '--localhost'], {
  stdio: ['inherit', 'inherit', 'inherit'],
  // In the terminal's own group, or it could not read the keyboard.
  detached: false,
  env: {
    ...process.env,
    EXPO_PUBLIC_LOCAL_BACKEND: `http://${host}:${backendPort}`,
    EXPO_NO_TELEMETRY: '1',
  },
});
for (const child of [backend, bundler]) child.on('exit', (code) => process.exit(code ?? 1));
await untilAnswer(`http://${here}:${port}/status`, bundler, 'The development server');

const names = (await people.json()).people.map(
  ({ name, email, provider }) =>
    `  ${name}, ${email}, ${provider === 'password' ? 'with the password above' : '"Continue with Google"'}`,
);
console.log(`
Kelo        http://${lan ? host : 'localhost'}:${port}

Demo members
${names.join('\n')}

On a phone  ${
  lan
    ? `open a development build (npx expo run:android, npx expo run:ios) and enter http://${host}:${port}.\n            There the account chooser takes a demo member's e-mail.`
    : 'npm start -- --lan, with the phone on the same network'
}
`);
