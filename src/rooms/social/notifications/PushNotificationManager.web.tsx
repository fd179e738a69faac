/** Browsers get no push messages. */
export const PushNotificationManager = () => null;
