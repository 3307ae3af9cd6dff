/** The experiences. The top-level routes have the same names in both trees. */
const APP_EXPERIENCES = [
  'TopLevelSplashscreen',
  'TopLevelLaunchPage',
  'TopLevelOobe',
  'TopLevelHomeTabBarFeed',
  'TopLevelLoggedOut',
  'TopLevelLoggingOut',
] as const;

export type AppExperience = (typeof APP_EXPERIENCES)[number];

/** The top-level route that holds the home tab bar. */
export const TOP_LEVEL_NAVIGATOR = 'TopLevelHomeTabBarFeed';

export function isAppExperience(name: string): name is AppExperience {
  return APP_EXPERIENCES.some((experience) => experience === name);
}

function leads(from: AppExperience, targets: AppExperience[]) {
  return targets.map((to) => ({ name: to, from, to }));
}

/**
 * The allowed changes of experience. None leads out of the two signed-out ones, as a sign-in or
 * sign-out resets the machine.
 */
export const appExperienceTransitions = [
  ...leads('TopLevelSplashscreen', [
    'TopLevelLaunchPage',
    'TopLevelHomeTabBarFeed',
    'TopLevelOobe',
    'TopLevelLoggedOut',
  ]),
  ...leads('TopLevelLaunchPage', ['TopLevelOobe']),
  ...leads('TopLevelOobe', ['TopLevelLoggedOut', 'TopLevelHomeTabBarFeed']),
  ...leads('TopLevelHomeTabBarFeed', ['TopLevelLoggedOut', 'TopLevelLoggingOut']),
];
