const APP = 'AppFunctionality';
const ANALYTICS = 'Analytics';

/**
 * What leaves the phone, under Apple's names, and what it is for. The privacy forms of both app stores have to say the
 * same.
 */
const COLLECTED = {
  Name: [APP, ANALYTICS],
  EmailAddress: [APP, ANALYTICS],
  // The login.
  UserID: [APP, ANALYTICS],
  // By which notifications find the phone.
  DeviceID: [APP],
  PhotosorVideos: [APP],
  // Comments and reasons.
  OtherUserContent: [APP],
  ProductInteraction: [ANALYTICS],
  CrashData: [APP],
  // The phone's model and the quality of its line.
  OtherDiagnosticData: [APP],
  // Title and department.
  OtherDataTypes: [APP, ANALYTICS],
};

const ACCESSED = { UserDefaults: 'CA92.1', FileTimestamp: 'C617.1' };

/** Apple's privacy manifest. */
export const PRIVACY = {
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: Object.entries(COLLECTED).map(([type, purposes]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: purposes.map(
      (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
    ),
  })),
  NSPrivacyAccessedAPITypes: Object.entries(ACCESSED).map(([category, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${category}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
};
