const APP_FUNCTION = 'AppFunctionality';
const ANALYTICS = 'Analytics';

/**
 * What leaves the phone, under Apple's names, and what it is for. The privacy forms of both app stores have to say the
 * same.
 */
const COLLECTED_DATA = {
  Name: [APP_FUNCTION, ANALYTICS],
  EmailAddress: [APP_FUNCTION, ANALYTICS],
  // The login.
  UserID: [APP_FUNCTION, ANALYTICS],
  // By which notifications find the phone.
  DeviceID: [APP_FUNCTION],
  PhotosorVideos: [APP_FUNCTION],
  // Comments and reasons.
  OtherUserContent: [APP_FUNCTION],
  ProductInteraction: [ANALYTICS],
  CrashData: [APP_FUNCTION],
  // The phone's model and the quality of its line.
  OtherDiagnosticData: [APP_FUNCTION],
  // Title and department.
  OtherDataTypes: [APP_FUNCTION, ANALYTICS],
};

/** With Apple's codes for the reason: both are about the app's own settings and files. */
const ACCESSED_APIS = { UserDefaults: 'CA92.1', FileTimestamp: 'C617.1' };

export const PRIVACY_MANIFEST = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: Object.entries(COLLECTED_DATA).map(([type, purposes]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: purposes.map(
      (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
    ),
  })),
  NSPrivacyAccessedAPITypes: Object.entries(ACCESSED_APIS).map(([category, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${category}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
};
