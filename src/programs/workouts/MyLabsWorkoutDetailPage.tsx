import { getWorkoutDetailPageMAP } from '#programs/data';
import { perfPageAnalysis } from '#programs/page-parts';

import { WorkoutPage } from './page/WorkoutPage';
import { WorkoutDetailPageBase } from './video/WorkoutDetailPageBase';

const MyLabsWorkoutDetailPage = () => (
  <WorkoutPage
    load={getWorkoutDetailPageMAP}
    callerId="detailPageWorkout"
    errorSource="WorkoutDetailPage"
  >
    {(content, workoutEventCallbacks) => (
      <WorkoutDetailPageBase content={content} workoutEventCallbacks={workoutEventCallbacks} />
    )}
  </WorkoutPage>
);

export default perfPageAnalysis('RiDezWorkoutDetailPage')(MyLabsWorkoutDetailPage);
