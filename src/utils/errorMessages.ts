/** What a member reads for each error code, raised here or answered by the backend. */
export const ProjectErrorMessage = {
  generic: 'Something went wrong',
  genericTryAgain: 'Something went wrong. Please try again.',
  offline: 'There is no connection to Kelo. Check your internet and try again.',

  signupEmailInUse: 'Email is already in use. Please try again with a different one.',
  signupInvalidEmail: 'Email used is invalid. Please check your email and try again.',
  loginUserNotFound: 'User not found. Please check your email and password and try again',
  loginWrongPassword:
    'Password is wrong. Please check your password and try again. You can try resetting your password',
  invalidLoginCredentials: 'Please fill in login fields and try again.',
  invalidSignUpCredentials: 'Please fill in signup fields and try again.',

  profileNotFound: 'We could not find the profile based on the provided user ID.',
  profileInvalidParsing: 'Profile is invalid at parsing.',
  profileObjectUndefined: 'Profile object is undefined',
  profileUserIdUndefined: 'Profile object has no existing userId',
  profileIdUndefined: 'Profile object has no existing id',
  profileCreatedAtDateUndefined: 'Profile has no information at createdAtDate field',
  profileUpdatedAtDateUndefined: 'Profile has no information at updatedAtDate field',
  profileStatsUndefined: 'Profile has no existing stats',

  authGeneric: 'Something went wrong at authentication.',
  authInvalidUserId: 'Invalid userId. Aborting authentication.',
  authExistingAccount:
    'An account already exists with the same email address but different sign-in credentials.',
  authInvalidCredential: 'Invalid auth credential.',
  authInvalidLinkCredential: "Linking couldn't be done for your credentials",
  authCredentialInUse: 'The account with this credentials already exists among users',
  authNoProvider: "No provider for the signup method you're using",

  googleInvalidEmailAndToken: 'Invalid email and/or token. Aborting authentication.',
  googleAuthInProgress: 'Google login is already in progress. Please try again later.',
  googlePlayServicesUnavailable: 'Google login cannot continue without Google Play services.',
  googlePlayServicesGeneric: 'Google Play Services are not available.',
  googlePopupBlocked:
    'Your browser kept Google’s window from opening. Allow popups for this page and try again.',
  googleNoAnswer: 'Google can’t be reached. Check your internet and try again.',
  facebookInvalidEmail:
    'The Facebook account provided is not linked to an email address. We require one for our sign up process. Please add an email address to your account and try again.',
  facebookInvalidAccessToken: 'Something went wrong obtaining the access token.',
  appleAuthFailed: 'Sign in with Apple failed due to unknown reasons. Please try again.',
  appleInvalidToken: 'Invalid identity token. Aborting Sign in with Apple.',
  appleMalformedToken: 'Falsy or malformed identity token. Aborting Sign in with Apple.',
  appleInvalidEmail: 'Invalid email address. Aborting Sign in with Apple.',
  appleTwoFactorAuthentication:
    'Something went wrong. Please make sure to confirm your email and also have Two Factor Authentication enabled on your account.',
  appleAndroidNotConfigured: "Sign in with Apple for Android wasn't configured",

  lessonInvalidFirebaseObject: 'Lesson - Invalid Firebase object',
  lessonInvalidMetadata: 'Lesson - Invalid metadata',
  lessonInvalidTitle: 'Lesson title is invalid.',
  lessonInvalidImagePath: 'Lesson image path is invalid.',
  lessonInvalidAudioPath: 'Lesson audio path is invalid.',
  lessonInvalidAudioUrl: 'Lesson audio URL is invalid',
  lessonInvalidCategory: 'Lesson category is invalid.',
  lessonInvalidTotalLength: 'Lesson Total length is invalid.',
  lessonInvalidPublishedDate: 'Lesson Published date is invalid.',
  lessonInvalidGroupType: 'Lesson group type is invalid.',
  lessonInvalidGroupId: 'Lesson group id is invalid.',

  noteInvalidFirebaseObject: 'Note Invalid Firebase object',
  noteInvalidMetadata: 'Note - Invalid metadata',
  noteInvalidProfileId: 'Note Profile is invalid.',
  noteInvalidContentId: 'Note content id is invalid.',
  noteInvalidContentType: 'Note content type is invalid.',
  noteInvalidContentTitle: 'Note content title is invalid.',
  noteInvalidText: 'Note text is invalid.',

  playbackInvalidTrackDetails: 'Something went wrong. Please try again later.',
  playbackStateInvalid: 'Could not find the playback state you were searching for',
  trackInvalid: 'Content cannot be parsed to track',
  cannotGetContentUrl: 'Could not get content url',
  playerGenericTryAgain: 'Could not play provided content. Please try again.',
  playerInvalidContentUrl: 'Content has invalid streaming URL. Please try again.',

  invalidHandoffToken: 'This app login link is not valid.',
  usedHandoffToken: 'This app login link has already been used.',
  expiredHandoffToken: 'This app login link has expired. Please log in with your email and password.',
} as const;

/**
 * The names of the messages above, taken from the object itself, so a message added there widens
 * this type and a removed one stops code that names it through this type from compiling. It guards
 * only what is typed with it: `getProjectErrorForCode` takes any string, so after a key is
 * renamed, a call with the old name still compiles and reads "Something went wrong". Codes that
 * come as plain text are looked up while running, among the object's own keys: `offline` is found
 * there, while `toString` is not, though every object inherits it.
 */
export type ProjectErrorCode = keyof typeof ProjectErrorMessage;
