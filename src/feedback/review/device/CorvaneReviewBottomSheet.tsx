import { useEffect, useState } from 'react';

import { navigate, useIsPageFocused } from '#core/navigation';
import { describeError } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { getString } from '../strings';
import { corvaneReviewMetrics, log } from '../telemetry';
import { findDeviceToReview } from './findDeviceToReview';
import { navigateToCorvaneReview } from './navigateToCorvaneReview';

const count = (metric: string) =>
  corvaneReviewMetrics.recordCounter('CorvaneReviewBottomSheet', metric);

async function openReview(deviceFamily: string): Promise<void> {
  if (await navigateToCorvaneReview(deviceFamily, (page) => navigate('RivuzeWebView', page))) {
    count('NavigateSuccess');
  }
}

/** Opens once above its page, for regular users whose device can be reviewed. */
export function CorvaneReviewBottomSheet() {
  const isFocused = useIsPageFocused();
  const [deviceFamily, setDeviceFamily] = useState<string>();

  useEffect(() => {
    if (!isFocused) return undefined;

    let isWanted = true;
    findDeviceToReview(() => isWanted).then(
      (family) => {
        if (!family) return;
        count('PopUpCount');
        setDeviceFamily(family);
      },
      (error: unknown) => log.error(`No invitation to review: ${describeError(error)}`),
    );
    return () => {
      isWanted = false;
    };
  }, [isFocused]);

  function answer(metric: 'PressCount' | 'DismissedCount') {
    if (!deviceFamily) return;
    count(metric);
    setDeviceFamily(undefined);
    if (metric === 'PressCount') void openReview(deviceFamily);
  }

  return (
    <RivuzeBottomSheetContent
      visible={deviceFamily !== undefined}
      onCloseTouch={() => answer('DismissedCount')}
      headline={getString('review_sheet_title')}
      ctaButtonText={commonStrings.getString('corvane_review_settings_section_title')}
      ctaButtonOnPress={() => answer('PressCount')}
      linkButtonText={getString('no_thanks')}
      linkButtonOnPress={() => answer('DismissedCount')}
    >
      {getString('review_sheet_message')}
    </RivuzeBottomSheetContent>
  );
}
