import type { ReactElement } from 'react';

import { RivuzeListItem } from '#ui/lists';
import { commonStrings } from '#ui/strings';

import { corvaneReviewFeatureEventLogger, corvaneReviewMetrics } from '../telemetry';
import { navigateToCorvaneReview, type NavigateToWebview } from './navigateToCorvaneReview';

const ID = 'settings_device_page_corvane_review';

/** The last row of a device's settings page. It is called, not mounted. */
export function CorvaneReviewSettingsIngress(
  deviceFamily: string,
  navigateToWebview: NavigateToWebview,
): ReactElement {
  async function openReview() {
    corvaneReviewMetrics.recordCounter('CorvaneReviewSettingsSection', 'PressCount');
    void corvaneReviewFeatureEventLogger('corvane_review_settings_section_clicked');
    if (await navigateToCorvaneReview(deviceFamily, navigateToWebview)) {
      corvaneReviewMetrics.recordCounter('CorvaneReviewSettingsSection', 'NavigateSuccess');
    }
  }

  return (
    <RivuzeListItem
      key={ID}
      testID={ID}
      name={commonStrings.getString('corvane_review_settings_section_title')}
      description={commonStrings.getString('corvane_review_settings_section_description')}
      onPress={() => void openReview()}
    />
  );
}
