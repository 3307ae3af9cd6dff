import { appLocalization } from '#activity/strings';
import { withLiveTabNavigation } from '#ui/pages';

import { LiveWorkoutActivitySelectionView } from './LiveWorkoutActivitySelectionView';

export default withLiveTabNavigation(
  LiveWorkoutActivitySelectionView,
  appLocalization.getString('live_workout_tab_title'),
);
