/** Where each phone gets the app's new version. */
export const ANDROID_URL_PROD =
  'https://play.google.com/store/apps/details?id=br.com.murvanel.ondra';
export const IOS_URL_PROD = 'https://ondra.murvanel.example/ios';
