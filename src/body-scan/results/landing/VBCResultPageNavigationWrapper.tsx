import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function VBCResultPageNavigationWrapper() {
  return <RivuzeNavigationScrollingChildPage />;
}
