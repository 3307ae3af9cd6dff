import { perfComponentAnalysis } from '#platform/metrics';
import { getInteractiveWorkoutDetailPageMAP } from '#programs/data';

import { InteractiveWorkoutDetailPageBase } from './camera/InteractiveWorkoutDetailPageBase';
import { WorkoutPage } from './page/WorkoutPage';

const MyLabsInteractiveWorkoutDetailPage = () => (
  <WorkoutPage
    load={getInteractiveWorkoutDetailPageMAP}
    callerId="detailPageInteractiveWorkout"
    errorSource="InteractiveWorkoutDetailPage"
  >
    {(content, workoutEventCallbacks) => (
      <InteractiveWorkoutDetailPageBase
        content={content}
        contentType="AI_WORKOUT"
        workoutEventCallbacks={workoutEventCallbacks}
      />
    )}
  </WorkoutPage>
);

export default perfComponentAnalysis('InteractiveWorkoutDetailPage')(
  MyLabsInteractiveWorkoutDetailPage,
);
