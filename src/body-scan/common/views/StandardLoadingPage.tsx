import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export function StandardLoadingPage(_props: { title?: string; description?: string }) {
  return <RivuzeNavigationScrollingChildPage />;
}
