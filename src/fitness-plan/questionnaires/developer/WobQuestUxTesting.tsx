import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function WobQuestUxTesting() {
  return <RivuzeNavigationScrollingChildPage title="Questionnaires" />;
}
