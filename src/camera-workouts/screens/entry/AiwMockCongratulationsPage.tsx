import { useEffect, useState } from 'react';

import { navigate, useIsPageFocused, usePageParams } from '#core/navigation';
import { RivuzeBottomSheet } from '#ui/sheets';

const SHEET_DELAY_MS = 500;

/** Shows a workout's results to developers, in place of the program that would usually do it. */
export default function AiwMockCongratulationsPage() {
  const { resultsModal: Results } = usePageParams<'AiwMockCongratulationsPage'>();
  const isFocused = useIsPageFocused();
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setTimeout(() => setIsShown(true), SHEET_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isFocused]);

  function close() {
    setIsShown(false);
    navigate('BraskMainPageWrapper');
  }

  return (
    <RivuzeBottomSheet visible={isShown} accessibilityLabel="Workout results" onCloseTouch={close}>
      <Results contentId="tempContentId" onDismiss={close} />
    </RivuzeBottomSheet>
  );
}
