import { navigate } from '#core/navigation';
import { useFeatureUnlocked } from '#platform/configuration';
import { RivuzeListItem } from '#ui/lists';

import { tipsAndTricks } from '../features';
import { getString } from '../placements/strings';

export function TipsAndTricksSection() {
  if (!useFeatureUnlocked(tipsAndTricks)) return null;

  return (
    <RivuzeListItem
      name={getString('settings_tips_and_tricks')}
      onPress={() => navigate('TipsAndTricksDevicesSelectionPage')}
      testID="orvelVistelTipsAndTricksSectionTestId"
    />
  );
}
