import { mockCheckInCatalog } from '#camera-workouts/samples';

import { Refusal } from '../../serving/answers';
import { describeCameraWorkout } from './cameraWorkout';
import type { Content } from './content/Content';
import { contents } from './content/contents';
import { programs } from './content/programs';
import { recipes } from './content/recipes';
import { workouts, type Workout } from './content/workouts';
import { describeContent, startWith } from './describeContent';
import { describeProgram, describeProgramPage } from './describePrograms';
import { describeRecipePage } from './describeRecipePage';
import { isOffered } from './withdrawn';

function describeWorkoutPage(workout: Workout, personId: string) {
  return {
    ...describeContent(workout, personId),
    customerTriggeredAction: startWith('Get started'),
    belowFoldMarkdown: `### What you need\n\n- ${workout.equipment === 'None' ? 'Some space around you' : workout.equipment}\n- Water\n\n### Take care\n\nStop when something hurts.`,
    activityType: workout.activityType,
    mediaPlaylists: workout.films.map((id) => ({
      title: workout.title,
      assets: [{ id, type: 'Video' }],
    })),
  };
}

function describeCameraWorkoutPage(workout: Workout, personId: string) {
  return {
    ...describeWorkoutPage(workout, personId),
    contentMetadata:
      workout.contentType === 'AI_WORKOUT' ? describeCameraWorkout() : mockCheckInCatalog,
  };
}

function describeSessionsWorkout(content: Content) {
  const { title, contentType, image, provider } = content;
  return { contentTitle: title, contentType, contentImage: image, provider };
}

/** A page about one content. */
function pageOf<Some extends Content>(
  some: readonly Some[],
  describe: (content: Some, personId: string) => object,
) {
  return (contentId: string, personId: string) => {
    const found = some.find((content) => content.contentId === contentId);
    if (!found || !isOffered(found)) {
      throw new Refusal(404, 'The catalog has no such content.');
    }
    return describe(found, personId);
  };
}

const workoutsOf = (type: Workout['contentType']) =>
  workouts.filter(({ contentType }) => contentType === type);

/** The detail pages by their ids. */
export const contentPages: Readonly<Partial<Record<string, ReturnType<typeof pageOf>>>> = {
  ProgramComponents: pageOf(programs, describeProgram),
  ProgramDetail: pageOf(programs, describeProgramPage),
  WorkoutDetail: pageOf(workoutsOf('WORKOUT'), describeWorkoutPage),
  InteractiveWorkoutDetail: pageOf(workoutsOf('AI_WORKOUT'), describeCameraWorkoutPage),
  CheckInWorkoutDetail: pageOf(workoutsOf('CHECK_IN_WORKOUT'), describeCameraWorkoutPage),
  RecipeDetail: pageOf(recipes, describeRecipePage),
  ActivitySessionDetail: pageOf(contents, describeSessionsWorkout),
};
