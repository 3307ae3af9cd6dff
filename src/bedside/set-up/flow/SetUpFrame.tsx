import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeOOBEScrollingPage, type RivuzeOOBEScrollingPageProps } from '#ui/pages';

import { sendToSetUp } from './setUpFlow';

interface SetUpFrameProps extends Omit<
  RivuzeOOBEScrollingPageProps,
  'headerMode' | 'headerLeft' | 'hideHeaderLeft'
> {
  /**
   * Whether there is a back button. It leads to the previous step, which isn't always the page
   * beneath.
   */
  hasBackButton?: boolean;
  /** Replaces the back button's action, for a page with its own steps. */
  onBack?: () => void;
}

const goBack = () => sendToSetUp({ type: 'backPressed' });

/** The frame of a set-up page. Content and footer already have their margins. */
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
