/** Where the application goes when onboarding has ended. */
export async function getTopLevelRouteName(): Promise<'TopLevelHomeTabBarFeed'> {
  return 'TopLevelHomeTabBarFeed';
}
