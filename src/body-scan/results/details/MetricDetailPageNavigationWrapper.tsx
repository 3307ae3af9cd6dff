import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function MetricDetailPageNavigationWrapper() {
  return <RivuzeNavigationScrollingChildPage />;
}
