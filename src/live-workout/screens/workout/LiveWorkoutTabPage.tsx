import { liveWorkoutLocalization } from '#live-workout/strings';
import { withLiveTabNavigation } from '#ui/pages';

import { LiveWorkoutActivitySelectionView } from './LiveWorkoutActivitySelectionView';

export default withLiveTabNavigation(
  LiveWorkoutActivitySelectionView,
  liveWorkoutLocalization.getString('live_workout_tab_title'),
);
