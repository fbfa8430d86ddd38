/*
 * Checks how the answer to the tracking question reaches Facebook, the link service and the
 * backend's analytics, with all of them mocked. One test refuses consent; the other lets steps
 * fail and expects the later ones to run all the same.
 */
import { askTrackingConsent } from '@/device/tracking';
import { backendAnalytics } from '@/services/backendAnalytics';
import { facebookEvents } from '@/services/facebookEvents';
import { linkService } from '@/services/linkService';
import { captureLog } from '@/utils/log';
import { addAttributionProvidersAndDeepLinking } from './addAttributionProvidersAndDeepLinking';

jest.mock('@/device/tracking');
jest.mock('@/services/backendAnalytics');
jest.mock('@/services/facebookEvents');
jest.mock('@/services/linkService');

beforeAll(() => captureLog(() => {}));
// A reset also drops the answers that the test before has set, which merely clearing the calls
// would keep.
beforeEach(() => jest.resetAllMocks());

it('follows only with consent', async () => {
  jest.mocked(askTrackingConsent).mockResolvedValue('denied');
  await addAttributionProvidersAndDeepLinking();
  expect(facebookEvents.start).toHaveBeenCalledWith(false);
  expect(linkService.setConsent).toHaveBeenCalledWith('denied', false);
  expect(backendAnalytics.setUserProperty).toHaveBeenCalledWith('tracking_status', 'denied');
  expect(backendAnalytics.logEvent).not.toHaveBeenCalled();
});

it('takes a failed question for a no, and goes on to the link that led to the installation', async () => {
  jest.mocked(askTrackingConsent).mockRejectedValue(new Error('system'));
  // A second failure, in the step right after the question, shows that each step is caught by
  // itself.
  jest.mocked(facebookEvents.start).mockRejectedValue(new Error('sdk'));
  // The target is JSON inside a query parameter, so it is encoded here and has to be decoded
  // before it is parsed.
  const data = encodeURIComponent(JSON.stringify({ target_url: 'https://go.example.org/a' }));
  jest.mocked(facebookEvents.fetchInstallLink).mockResolvedValue(`fb1://x?al_applink_data=${data}`);
  await addAttributionProvidersAndDeepLinking();
  expect(linkService.setConsent).toHaveBeenCalledWith('undetermined', false);
  // Without an answer there is no status to report, although the link service is told
  // "undetermined".
  expect(backendAnalytics.setUserProperty).not.toHaveBeenCalled();
  expect(linkService.open).toHaveBeenCalledWith('https://go.example.org/a');
});
