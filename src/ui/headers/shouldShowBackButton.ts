import type { PageHandle } from '#core/navigation';

/** Whether there is a page to go back to. Pages before the route `stopRouteName` don't count. */
export function shouldShowBackButton(
  navigation: PageHandle | undefined,
  stopRouteName?: string,
): boolean {
  return navigation?.canGoBack(stopRouteName) ?? false;
}
