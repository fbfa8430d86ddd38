/**
 * Lets pushes show their pictures on iOS. There a small program of its own, a notification extension, has to fetch them
 * before the push is shown.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { withDangerousMod, withPodfile, withXcodeProject, type ConfigPlugin } from 'expo/config-plugins';

/**
 * One name for the folder, the Swift class, the Podfile target and the Xcode target. They have to
 * agree: the property list names the class that iOS starts, and CocoaPods looks for the target in
 * the Xcode project by its name.
 */
const NAME = 'NotificationService';

/**
 * `JSON.stringify` puts the key into the Swift code as a quoted literal, with quotes and
 * backslashes escaped.
 */
const program = (cdpApiKey: string) => `import CioMessagingPushAPN
import UserNotifications

class ${NAME}: UNNotificationServiceExtension {
  override func didReceive(
    _ request: UNNotificationRequest,
    withContentHandler contentHandler: @escaping (UNNotificationContent) -> Void
  ) {
    MessagingPushAPN.initializeForExtension(
      withConfig: MessagingPushConfigBuilder(cdpApiKey: ${JSON.stringify(cdpApiKey)}).build()
    )
    // Somebody else's push is shown as it came; unanswered, iOS would hold it back for half a minute.
    if !MessagingPush.shared.didReceive(request, withContentHandler: contentHandler) {
      contentHandler(request.content)
    }
  }

  override func serviceExtensionTimeWillExpire() {
    MessagingPush.shared.serviceExtensionTimeWillExpire()
  }
}
`;

/**
 * Key and value go in unescaped, so neither may hold `<` or `&`.
 */
const entry = (key: string, value: string) => `  <key>${key}</key>\n  <string>${value}</string>\n`;
/**
 * Xcode fills in the `$(...)` parts from the target's build settings; JavaScript leaves them
 * alone, as it only replaces `${...}`. Both version entries thus come from `MARKETING_VERSION` and
 * `CURRENT_PROJECT_VERSION`, which are set further down. Each entry brings its own line break, so
 * the backslashes swallow those of the template.
 */
const info = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
${entry('CFBundleDevelopmentRegion', '$(DEVELOPMENT_LANGUAGE)')}${entry('CFBundleDisplayName', '$(PRODUCT_NAME)')}\
${entry('CFBundleExecutable', '$(EXECUTABLE_NAME)')}\
${entry('CFBundleIdentifier', '$(PRODUCT_BUNDLE_IDENTIFIER)')}${entry('CFBundleInfoDictionaryVersion', '6.0')}\
${entry('CFBundleName', '$(PRODUCT_NAME)')}${entry('CFBundlePackageType', '$(PRODUCT_BUNDLE_PACKAGE_TYPE)')}\
${entry('CFBundleShortVersionString', '$(MARKETING_VERSION)')}${entry('CFBundleVersion', '$(CURRENT_PROJECT_VERSION)')}\
  <key>NSExtension</key>
  <dict>
    <key>NSExtensionPointIdentifier</key>
    <string>com.apple.usernotifications.service</string>
    <key>NSExtensionPrincipalClass</key>
    <string>$(PRODUCT_MODULE_NAME).${NAME}</string>
  </dict>
</dict>
</plist>
`;

/** Customer.io has a pod of its own for such extensions. The application's pod uses calls that they may not make. */
const pods = `
target '${NAME}' do
  use_frameworks! :linkage => podfile_properties['ios.useFrameworks'].to_sym if podfile_properties['ios.useFrameworks']
  pod 'customerio-reactnative-richpush/apn', :path => '../node_modules/customerio-reactnative'
end
`;

type Settings = { cdpApiKey: string; extensionTargetIdentifier: string };

/**
 * Nothing is written when this is called. It hangs three steps on the config, each wrapping the
 * one before, and Expo carries them out when it generates the iOS project: source files, Podfile,
 * Xcode project.
 */
export const withRichPush: ConfigPlugin<Settings> = (
  config,
  { cdpApiKey, extensionTargetIdentifier: bundleId },
) => {
  const withFiles = withDangerousMod(config, [
    'ios',
    (given) => {
      const folder = join(given.modRequest.platformProjectRoot, NAME);
      mkdirSync(folder, { recursive: true });
      // Both files are written anew each time, so a changed key also reaches an `ios` folder that
      // already exists.
      writeFileSync(join(folder, `${NAME}.swift`), program(cdpApiKey));
      writeFileSync(join(folder, `${NAME}-Info.plist`), info);
      return given;
    },
  ]);
  const withPods = withPodfile(withFiles, (given) => {
    // The Podfile may be left from an earlier run, and a second block would declare the target
    // twice.
    if (!given.modResults.contents.includes(`target '${NAME}'`)) given.modResults.contents += pods;
    return given;
  });
  return withXcodeProject(withPods, (given) => {
    const project = given.modResults;
    // Everything below happens only when the target is first made; a project that has it stays as
    // it is.
    if (project.pbxTargetByName(NAME)) return given;
    // Expo's template lacks these sections, and without them `addTarget` doesn't make the application depend on its target.
    project.hash.project.objects.PBXTargetDependency ??= {};
    project.hash.project.objects.PBXContainerItemProxy ??= {};
    // The third argument is the target's folder. The library derives the property list's path from
    // it, `NotificationService/NotificationService-Info.plist`, which is why the file above bears
    // that name.
    const target = project.addTarget(NAME, 'app_extension', NAME, bundleId);
    const files = project.addPbxGroup([`${NAME}.swift`, `${NAME}-Info.plist`], NAME, NAME);
    project.addToPbxGroup(files.uuid, project.getFirstProject().firstProject.mainGroup);
    // Only the Swift file is compiled. The property list is found through the build settings and
    // belongs to no phase.
    project.addBuildPhase([`${NAME}.swift`], 'PBXSourcesBuildPhase', 'Sources', target.uuid);
    project.addBuildPhase([], 'PBXFrameworksBuildPhase', 'Frameworks', target.uuid);
    // The section mixes configurations with plain comment strings, which have no `buildSettings`,
    // hence the `?.`. The library stores the product name with its quotes, so the comparison
    // includes them; it picks out the extension's configurations and leaves the application's
    // alone. Version and build number come from the application's config, so that both programs
    // carry the same ones.
    for (const { buildSettings } of Object.values<{ buildSettings?: Record<string, string> }>(
      project.pbxXCBuildConfigurationSection(),
    ))
      if (buildSettings?.PRODUCT_NAME === `"${NAME}"`)
        Object.assign(buildSettings, {
          APPLICATION_EXTENSION_API_ONLY: 'YES',
          CODE_SIGN_STYLE: 'Automatic',
          CURRENT_PROJECT_VERSION: given.ios?.buildNumber,
          IPHONEOS_DEPLOYMENT_TARGET: '18.0',
          MARKETING_VERSION: given.version,
          SWIFT_VERSION: '5.0',
          TARGETED_DEVICE_FAMILY: '"1,2"',
        });
    return given;
  });
};
