import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Not built yet. */
export default function WobPageWithProps() {
  return <RivuzeNavigationScrollingChildPage title="Questionnaires" />;
}
