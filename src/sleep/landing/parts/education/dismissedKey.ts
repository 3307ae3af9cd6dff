/** That the person has closed the page's banner. */
export const DISMISSED_KEY = 'SleepLandingEducationBannerDismissed';
