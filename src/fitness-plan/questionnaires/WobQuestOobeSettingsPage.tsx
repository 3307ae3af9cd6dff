import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function WobQuestOobeSettingsPage() {
  return <RivuzeNavigationScrollingChildPage title="Your goals" />;
}
