// Google's analytics end an application that lacks the project's own file, so they come only into builds that have it.
const { existsSync, readdirSync } = require('fs');
const { join } = require('path');

const ios = join(__dirname, 'ios');
const hasAndroid = existsSync(join(__dirname, 'android', 'app', 'google-services.json'));
const hasIOS =
  existsSync(ios) && readdirSync(ios).some((name) => existsSync(join(ios, name, 'GoogleService-Info.plist')));

const platforms = { ...(!hasAndroid && { android: null }), ...(!hasIOS && { ios: null }) };

module.exports = {
  dependencies: {
    '@react-native-firebase/app': { platforms },
    '@react-native-firebase/analytics': { platforms },
  },
};
