// The messaging service's own code serves iPhones alone, in builds that know its project: Android phones reach the
// service without it, and a second receiver of messages would take them from the first.
const ios = process.env.GOOGLE_SERVICES_FILE_IOS ? {} : { ios: null };
const messaging = { platforms: { android: null, ...ios } };

module.exports = {
  dependencies: { '@react-native-firebase/app': messaging, '@react-native-firebase/messaging': messaging },
};
