import secrets from '@mobile/secrets';

/** Where phones get a new version. */
export const ANDROID_URL_PROD = secrets.ANDROID_STORE_URL;
export const IOS_URL_PROD = secrets.IOS_STORE_URL;
