/** What iOS asks an application to declare; the stores' own forms must say the same. */
import type { ExpoConfig } from 'expo/config';

type Manifest = NonNullable<NonNullable<ExpoConfig['ios']>['privacyManifests']>;

const reasons = (type: string, ...codes: string[]) => ({
  NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${type}`,
  NSPrivacyAccessedAPITypeReasons: codes,
});

const collected = (type: string, purposes: string[], isTracked = false) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: isTracked,
  NSPrivacyCollectedDataTypePurposes: purposes.map(
    (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
  ),
});

/** Tracking is what advertising and attribution do, in builds that have them and only with the member's consent. */
export const privacyManifest = (isTracking: boolean): Manifest => {
  const measured = ['AppFunctionality', 'Analytics', ...(isTracking ? ['DeveloperAdvertising'] : [])];
  return {
    // If this were true, iOS would block the named domains for everybody who refuses tracking. But attribution needs
    // its domains for links too, and Facebook for the sign-in. So the libraries' own manifests name the domains that
    // can be blocked.
    NSPrivacyTracking: false,
    NSPrivacyCollectedDataTypes: [
      collected('Name', ['AppFunctionality']),
      collected('EmailAddress', ['AppFunctionality', 'DeveloperAdvertising']),
      collected('UserID', ['AppFunctionality', 'Analytics']),
      collected('DeviceID', measured, isTracking),
      collected('ProductInteraction', measured, isTracking),
      collected('PhotosorVideos', ['AppFunctionality']),
      collected('OtherUserContent', ['AppFunctionality']),
      collected('OtherFinancialInfo', ['AppFunctionality']),
      collected('CrashData', ['AppFunctionality']),
      collected('PerformanceData', ['AppFunctionality']),
    ],
    NSPrivacyAccessedAPITypes: [
      reasons('UserDefaults', 'CA92.1', '1C8F.1'),
      reasons('DiskSpace', '85F4.1', 'E174.1'),
      reasons('SystemBootTime', '35F9.1'),
      reasons('FileTimestamp', 'C617.1'),
    ],
  };
};
