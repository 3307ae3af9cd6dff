import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet: each page that exports this one gets its own. */
export default function NotBuiltPage() {
  return <RivuzeNavigationScrollingChildPage title="Fitness" />;
}
