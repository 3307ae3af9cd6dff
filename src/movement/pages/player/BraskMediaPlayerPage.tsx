import { usePageParams } from '#core/navigation';
import { RivuzeChildPageContainer } from '#ui/pages';

import { BraskMediaPlayer } from './BraskMediaPlayer';

/** A set of correctives on a page of its own. */
export default function BraskMediaPlayerPage() {
  const params = usePageParams<'BraskMediaPlayer'>();
  return (
    <RivuzeChildPageContainer title={params.exercises.title}>
      <BraskMediaPlayer {...params} />
    </RivuzeChildPageContainer>
  );
}
