/**
 * The operations whose failure opens the error screen. Their numbers are part of the error code.
 */
const numbers = {
  appLaunchError: 0,
  deleteAccountError: 1,
  logoutError: 2,
  passwordResetConfirmError: 3,
  passwordResetValidateError: 4,
  registerBirthdayError: 5,
  resendConfirmCodeError: 6,
  authenticateConfirmCodeError: 7,
  signUpError: 8,
  registerNotificationDeviceTokenError: 9,
  issueTokenError: 10,
  getAvatarGenerationCountsError: 12,
  postPictureError: 18,
  generatePictureError: 19,
  getPreprocessingPictureError: 20,
  getThemeDetailError: 21,
  saveThemeError: 22,
  searchThemeError: 23,
  generateUpscaleError: 27,
  deletePictureError: 30,
  checkValidUsernameError: 33,
  getEditableProfileError: 34,
  getUuidError: 36,
  blockUserError: 39,
  getRewardCatalogError: 43,
  earnRewardError: 46,
  searchPictureError: 47,
  convertS3Error: 48,
} as const;

export type AppErrorType = keyof typeof numbers;

/** The error code that people can report: ERR_503000 is a launch without a connection. */
export function generateErrorCode(statusCode: number, errorType: AppErrorType): string {
  return `ERR_${statusCode}${String(numbers[errorType]).padStart(3, '0')}`;
}
