import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function VbcFeedbackPage() {
  return <RivuzeNavigationScrollingChildPage />;
}
