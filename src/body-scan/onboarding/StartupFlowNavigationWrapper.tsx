import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function StartupFlowNavigationWrapper() {
  return <RivuzeNavigationScrollingChildPage />;
}
