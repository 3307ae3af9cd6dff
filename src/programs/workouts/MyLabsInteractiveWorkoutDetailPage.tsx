import { interactiveWorkoutPages } from '#programs/data';

import { createCameraWorkoutPage } from './camera/createCameraWorkoutPage';

export default createCameraWorkoutPage(
  'InteractiveWorkoutDetailPage',
  'AI_WORKOUT',
  interactiveWorkoutPages,
);
