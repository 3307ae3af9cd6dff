import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function VbcRemindersPage() {
  return <RivuzeNavigationScrollingChildPage />;
}
