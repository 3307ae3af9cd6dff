/*
 * Shows the live view alone in a page container, with its own back button and without allowance
 * for the live page's toggle.
 */
import { back } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeChildPageContainer } from '#ui/pages';

import { LiveSentimentView } from '../../live';

export default function LiveSentimentDebugPage() {
  return (
    <RivuzeChildPageContainer
      title="Live mode"
      headerLeft={<RivuzeHeaderBackButton onPress={back} />}
    >
      <LiveSentimentView accountForLivePageToggle={false} />
    </RivuzeChildPageContainer>
  );
}
