/** Starts the local backend: `tsx backend/main.ts [--port N] [--host H] [--data DIR] [--static DIR] [--application URL]`. */
import { randomBytes } from 'crypto';
import { parseArgs } from 'util';

import { isScenario } from './fillWorld';
import { startBackend } from './startBackend';

async function main() {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '4400' },
      host: { type: 'string' },
      data: { type: 'string' },
      static: { type: 'string' },
      application: { type: 'string' },
    },
  });
  const settings = process.env;
  // Unset or empty leaves `now` undefined, which passes the next check. A text that is no date
  // gives NaN and stops the start.
  const now = settings.DEMO_NOW ? new Date(settings.DEMO_NOW).getTime() : undefined;
  if (Number.isNaN(now)) throw new Error(`DEMO_NOW is not a time: ${settings.DEMO_NOW}`);
  // Checked here because the call below passes an unknown scenario on as undefined, which would
  // hide a misspelt name.
  if (settings.DEMO_SCENARIO && !isScenario(settings.DEMO_SCENARIO))
    throw new Error(`There is no scenario "${settings.DEMO_SCENARIO}"`);
  if (settings.DEMO_MAIL_PASSWORD && settings.DEMO_MAIL_PASSWORD.length < 8)
    throw new Error('DEMO_MAIL_PASSWORD needs at least 8 characters');
  // Nine random bytes make 12 characters, above the minimum asked of a chosen password.
  const mailPassword = settings.DEMO_MAIL_PASSWORD || randomBytes(9).toString('base64url');

  // Empty pieces between semicolons are dropped from the switches: "a;;b" gives a and b.
  const backend = await startBackend({
    port: Number(values.port),
    host: values.host,
    dataDir: values.data,
    staticDir: values.static,
    application: values.application,
    now,
    scenario: isScenario(settings.DEMO_SCENARIO) ? settings.DEMO_SCENARIO : undefined,
    switches: settings.DEMO_SWITCHES?.split(';').filter(Boolean),
    mailPassword,
  });
  console.log(`Backend ${backend.url}`);
  // Only a generated password is printed, since nobody could know it otherwise.
  if (!settings.DEMO_MAIL_PASSWORD) console.log(`Password of felix.amberdon@example.com: ${mailPassword}`);
  // The process exits once the backend has closed. Each handler runs once, so repeating the same
  // signal during a slow close ends the process at once.
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => void backend.close().then(() => process.exit(0)));
}

// Wrong options and settings end here too, with their message alone and exit code 1.
main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
