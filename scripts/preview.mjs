// npm run preview -- --port N: the optimised browser build beside a fresh backend, both on one address.
// With `--build` it only builds.
import { previewBuild } from './builds.mjs';
import { installPackages } from './packages.mjs';
import { bin, giveUp, option, start } from './tools.mjs';

const port = Number(option('port') ?? 4500);
if (!Number.isInteger(port) || port < 0 || port > 65535) giveUp('--port takes a number.');

await installPackages();
const folder = await previewBuild();
if (option('build')) process.exit(0);

const backend = start(bin('tsx'), ['backend/main.ts', '--port', String(port), '--static', folder], {
  stdio: ['ignore', 'pipe', 'inherit'],
});
backend.on('exit', (code) => process.exit(code ?? 1));
backend.stdout.setEncoding('utf8').on('data', (text) => {
  const [, address] = /^Backend (\S+)$/m.exec(text) ?? [];
  process.stdout.write(address ? text.replace(`Backend ${address}`, `Ready ${address}`) : text);
});
