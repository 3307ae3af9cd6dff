/** Leave to read the phone's calendars. Not built yet: it is never given. */
export const calendarPermission = {
  async hasPermission(): Promise<'authorized' | 'undetermined' | 'denied'> {
    return 'denied';
  },
  /** Answers whether it is granted. */
  async promptForPermission(): Promise<boolean> {
    return false;
  },
  async goToSettingsPage(): Promise<void> {},
};
