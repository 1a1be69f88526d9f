import secrets from '@mobile/secrets';

/** The pages of the two app stores from which phones get a new version. */
export const ANDROID_URL_PROD = secrets.ANDROID_STORE_URL;
export const IOS_URL_PROD = secrets.IOS_STORE_URL;
