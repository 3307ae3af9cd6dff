import { usePerson } from '#platform/persons';
import { FloatingActionButton } from '#ui/floating-menu';
import { RivuzeScrollingParentPage } from '#ui/pages';

import { StandInContent } from './StandInContent';

export default function FeedStandIn() {
  const [{ name }] = usePerson();

  return (
    <>
      <RivuzeScrollingParentPage title={name ? `Hi, ${name}` : 'Hi'}>
        <StandInContent text="Your feed will be here." />
      </RivuzeScrollingParentPage>
      <FloatingActionButton />
    </>
  );
}
