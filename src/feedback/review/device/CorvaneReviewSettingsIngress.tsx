import { type ReactElement, useState } from 'react';

import { useOptionalPageHandle } from '#core/navigation';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeActivityIndicator } from '#ui/loading';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { corvaneReviewFeatureEventLogger, corvaneReviewMetrics } from '../telemetry';
import { navigateToCorvaneReview, type NavigateToWebview } from './navigateToCorvaneReview';

const ID = 'settings_device_page_corvane_review';

interface ReviewRowProps {
  deviceFamily: string;
  navigateToWebview: NavigateToWebview;
}

function ReviewRow({ deviceFamily, navigateToWebview }: ReviewRowProps) {
  const page = useOptionalPageHandle();
  const [isOpening, setIsOpening] = useState(false);

  async function openReview() {
    if (isOpening) return;
    corvaneReviewMetrics.recordCounter('CorvaneReviewSettingsSection', 'PressCount');
    void corvaneReviewFeatureEventLogger('corvane_review_settings_section_clicked');
    setIsOpening(true);
    const isOpen = await navigateToCorvaneReview(deviceFamily, (review) => {
      // If the person has opened another page meanwhile, they stay there.
      if (!page || page.isFocused()) navigateToWebview(review);
    });
    setIsOpening(false);
    if (isOpen) {
      corvaneReviewMetrics.recordCounter('CorvaneReviewSettingsSection', 'NavigateSuccess');
    }
  }

  return (
    <RivuzeListItem
      testID={ID}
      name={commonStrings.getString('corvane_review_settings_section_title')}
      description={commonStrings.getString('corvane_review_settings_section_description')}
      onPress={() => void openReview()}
      rightButton={isOpening ? <RivuzeActivityIndicator size={rivuzeSpacing.medium} /> : undefined}
    />
  );
}

/** The last row of a device's settings page. It's called as a function, not mounted. */
export function CorvaneReviewSettingsIngress(
  deviceFamily: string,
  navigateToWebview: NavigateToWebview,
): ReactElement {
  return <ReviewRow key={ID} {...{ deviceFamily, navigateToWebview }} />;
}
