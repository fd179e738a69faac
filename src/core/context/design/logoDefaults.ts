// Settings of the build.

/** The maker's own app in the stores, for organisations without one of their own. */
export const DEFAULT_IOS_PACKAGE_NAME = process.env.EXPO_PUBLIC_DEFAULT_IOS_PACKAGE || '';
export const DEFAULT_ANDROID_PACKAGE_NAME = process.env.EXPO_PUBLIC_DEFAULT_ANDROID_PACKAGE || '';

/** Picture of the invitation to install the app, for organisations without a logo. */
export const DEFAULT_TAVOLEN_LOGO = process.env.EXPO_PUBLIC_DEFAULT_LOGO_URL || '';
