import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeOOBEScrollingPage, type RivuzeOOBEScrollingPageProps } from '#ui/pages';

import { sendToSetUp } from './setUpFlow';

interface SetUpFrameProps extends Omit<
  RivuzeOOBEScrollingPageProps,
  'headerMode' | 'headerLeft' | 'hideHeaderLeft'
> {
  /** Leads to the step before, which isn't always the page beneath. */
  hasBackButton?: boolean;
  /** In place of that, for a page that has steps of its own. */
  onBack?: () => void;
}

const goBack = () => sendToSetUp({ type: 'backPressed' });

/** The frame of a page of the set-up. Content and footer have their gutters already. */
export function SetUpFrame({ hasBackButton = false, onBack = goBack, ...page }: SetUpFrameProps) {
  return (
    <RivuzeOOBEScrollingPage
      {...page}
      headerMode="Static"
      hideHeaderLeft={!hasBackButton}
      headerLeft={<RivuzeHeaderBackButton onPress={onBack} />}
    />
  );
}
