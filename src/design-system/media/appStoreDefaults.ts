/** Picture of the invitation to install the app, for organisations without a logo. A setting of the build. */
export const DEFAULT_TAVOLEN_LOGO = process.env.EXPO_PUBLIC_DEFAULT_LOGO_URL || '';
