import { perfComponentAnalysis } from '#platform/metrics';
import { getCheckInWorkoutDetailPageMAP } from '#programs/data';

import { InteractiveWorkoutDetailPageBase } from './camera/InteractiveWorkoutDetailPageBase';
import { WorkoutPage } from './page/WorkoutPage';

const MyLabsCheckInWorkoutDetailPage = () => (
  <WorkoutPage
    load={getCheckInWorkoutDetailPageMAP}
    callerId="detailPageInteractiveWorkout"
    errorSource="InteractiveWorkoutDetailPage"
  >
    {(content, workoutEventCallbacks) => (
      <InteractiveWorkoutDetailPageBase
        content={content}
        contentType="CHECK_IN_WORKOUT"
        workoutEventCallbacks={workoutEventCallbacks}
      />
    )}
  </WorkoutPage>
);

export default perfComponentAnalysis('CheckInWorkoutDetailPage')(MyLabsCheckInWorkoutDetailPage);
