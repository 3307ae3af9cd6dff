import type { PageHandle } from '#core/navigation';

/** Whether the page has one to go back to. Nothing beyond the route `stopRouteName` counts. */
export function shouldShowBackButton(
  navigation: PageHandle | undefined,
  stopRouteName?: string,
): boolean {
  return navigation?.canGoBack(stopRouteName) ?? false;
}
