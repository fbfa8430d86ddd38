/*
 * Runs the sending of a diagnostic against a started backend, through a failure, a change of
 * member and a restart. Each test gets a reset backend and a new device, and passes that device to
 * every start, so that what one run keeps can be found by the next.
 */
import { startBackend, type Backend } from '../../../../backend/startBackend';
import { createDevice, launch } from '@/services/testing/nodeServices';

const nora = { id: 'member-established', email: 'nora.ellenby@example.com' };
const iris = { id: 'member-new', email: 'iris.tavenor@example.com' };
const scores = { financial: 0.31, intellectual: 0.42, emotional: 0.53, physical: 0.64, relationships: 0.75 };

let backend: Backend;
let device: ReturnType<typeof createDevice>;

/**
 * The module under test is required here and not imported above, so that it isn't loaded before
 * the services are launched and the member is signed in.
 */
async function start({ email } = nora) {
  const services = launch(backend.url, device);
  const { captureLog } = jest.requireActual<typeof import('@/utils/log')>('@/utils/log');
  captureLog(() => {});
  const { GoogleAuthProvider, signInWithCredential, auth, makeUpToken } = services;
  await signInWithCredential(auth(), GoogleAuthProvider.credential(makeUpToken('google', email)));
  const diagnostic = jest.requireActual<typeof import('./submitRealDiagnostic')>('./submitRealDiagnostic');
  return { ...diagnostic, end: () => auth().signOut() };
}
/**
 * Counts by the text 0.75, the relationships score, whichever key it is stored under. Diagnostics
 * of the same member with other numbers don't count.
 */
const taken = ({ id }: typeof nora) =>
  backend.store
    .list<{ userId: string; scores: object }>('diagnostics')
    .filter(({ data }) => data.userId === id && JSON.stringify(data.scores).includes('0.75')).length;

beforeAll(async () => {
  backend = await startBackend();
});
beforeEach(() => {
  backend.reset({ scenario: 'established' });
  device = createDevice();
});
afterAll(() => backend.close());

it('sends a result that could not be sent at the next start of the same member, once', async () => {
  let app = await start();
  backend.switches.set('fail:submitPillarDiagnostic', true);
  expect(await app.submitRealDiagnostic(scores)).toBe(false);
  expect(taken(nora)).toBe(0);
  await app.end();
  backend.switches.set('fail:submitPillarDiagnostic', false);

  // Another member on the same device must neither see nor send the result that is waiting.
  app = await start(iris);
  expect(await app.sendUnsentDiagnostic()).toBe(false);
  expect(app.unsentDiagnosticText(iris.id)).toBeUndefined();
  await app.end();

  app = await start(nora);
  expect(app.parseUnsent(app.unsentDiagnosticText(nora.id))?.scores.relationship).toBe(0.75);
  // Two calls at once both report success, yet the store may hold only one record afterwards.
  expect(await Promise.all([app.sendUnsentDiagnostic(), app.sendUnsentDiagnostic()])).toEqual([true, true]);
  expect(await app.sendUnsentDiagnostic()).toBe(false);
  expect([taken(nora), taken(iris)]).toEqual([1, 0]);
  await app.end();
});
