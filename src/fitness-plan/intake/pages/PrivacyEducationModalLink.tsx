import { useState } from 'react';

import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { IcoInfo } from '#ui/icons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { SplitParagraphs } from './SplitParagraphs';

/** A link that explains how answers and measurements are used. */
export function PrivacyEducationModalLink() {
  const [isSheetShown, setIsSheetShown] = useState(false);
  const hide = () => setIsSheetShown(false);

  return (
    <>
      <RivuzeLinkButton
        icon={IcoInfo}
        text={getString('intake_privacy_link')}
        testID="privacy-link"
        onPress={() => {
          setIsSheetShown(true);
          pfpAnalyticsEventLogger.logIntakeFlowPrivacyPressed();
        }}
      />
      <RivuzeBottomSheetContent
        visible={isSheetShown}
        onCloseTouch={hide}
        headline={getString('intake_privacy_title')}
        ctaButtonText={getString('intake_privacy_got_it')}
        ctaButtonTestId="skip-button"
        ctaButtonOnPress={hide}
      >
        <SplitParagraphs multiLineText={getString('intake_privacy_paragraphs')} />
      </RivuzeBottomSheetContent>
    </>
  );
}
