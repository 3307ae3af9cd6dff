import { navigate } from '#core/navigation';
import { RivuzeStoreReviewCohortixGroup } from '#platform/configuration';
import { RivuzeListItem } from '#ui/lists';
import { useFeatureAware } from '#ui/second-generation';

import { getString } from '../placements/strings';

const FEATURE_NAME = 'EducationTipsVideoForOrvelVistel';

export function TipsAndTricksSection() {
  if (useFeatureAware(FEATURE_NAME) !== RivuzeStoreReviewCohortixGroup.TREATMENT_1) return null;

  return (
    <RivuzeListItem
      name={getString('settings_tips_and_tricks')}
      onPress={() => navigate('TipsAndTricksDevicesSelectionPage')}
      testID="orvelVistelTipsAndTricksSectionTestId"
    />
  );
}
