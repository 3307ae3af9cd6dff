/** Leave to use the phone's microphone. Not built yet: it is never given. */
export const phoneMicrophonePermission = {
  async hasPermission(): Promise<'authorized' | 'undetermined' | 'denied'> {
    return 'denied';
  },
  /** Answers whether it is granted. */
  async promptForPermission(): Promise<boolean> {
    return false;
  },
  async goToSettingsPage(): Promise<void> {},
};

/** Not built yet. */
export async function hasPhoneMicrophonePermission(): Promise<boolean> {
  return false;
}

/** Whether it is granted. Not built yet: asks nobody. */
export async function requestPhoneMicrophonePermission(): Promise<boolean> {
  return false;
}

/** Whether the person has ever answered. Not built yet. */
export async function hasPhoneMicrophonePermissionDetermined(): Promise<boolean> {
  return false;
}
