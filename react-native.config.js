// Leaves out the native side of Google's and Facebook's libraries in builds without their settings: it would crash the
// application there, or only make it bigger. The tools that link native code don't read `.env`, so this looks into the
// generated projects.
const { existsSync, readdirSync, readFileSync } = require('fs');
const { join } = require('path');

const ios = join(__dirname, 'ios');
const inIOS = (file) => (existsSync(ios) ? readdirSync(ios).map((name) => join(ios, name, file)) : []);
const inAndroid = (file) => [join(__dirname, 'android', 'app', file)];
const holds = (word) => (file) => existsSync(file) && readFileSync(file, 'utf8').includes(word);

const linked = (hasAndroid, hasIOS) => ({
  platforms: { ...(!hasAndroid && { android: null }), ...(!hasIOS && { ios: null }) },
});
const google = linked(
  inAndroid('google-services.json').some(existsSync),
  inIOS('GoogleService-Info.plist').some(existsSync),
);
const facebook = linked(
  inAndroid('src/main/res/values/strings.xml').some(holds('facebook_app_id')),
  inIOS('Info.plist').some(holds('FacebookAppID')),
);

module.exports = {
  dependencies: {
    '@react-native-firebase/app': google,
    '@react-native-firebase/analytics': google,
    'react-native-fbsdk-next': facebook,
  },
};
