// Outside services whose native side ends an application without its settings, or makes it heavier for nothing. What was
// generated says whether a build has them: the tools that link native code read no `.env`.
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
