import type * as v from 'valibot';

import { dispatch, getActionCreators } from '#core/store';
import { readableItemsOf } from '#platform/utilities';
import { findTitle, getLabDomain, type DetailPage, type LabDomainState } from '#programs/base';
import {
  CameraWorkoutDetailPage,
  ProgramDetailComponents,
  RecipeDetailPage,
  WorkoutDetailPage,
} from '#programs/schemas';

import {
  getCheckInWorkoutDetailPageMAP,
  getInteractiveWorkoutDetailPageMAP,
  getProgramDetailPageMAP,
  getRecipeDetailPageMAP,
  getWorkoutDetailPageMAP,
} from '../services';
import { keepInCache, storedAsItIs, whenRestored, withinLimit } from './restoring';

type Kept = LabDomainState['contentPages'];
const keep = (pages: Partial<Kept>) => dispatch(getActionCreators().updateContentPages(pages));

interface ContentPageConfiguration<Page> {
  name: string;
  schema: v.GenericSchema<unknown, Page>;
  loadPage: (callerId: string, contentId: string, revisionId?: string) => Promise<Page>;
  getKept: (kept: Kept) => readonly Page[];
  keepAll: (pages: readonly Page[]) => void;
}

export interface ContentPageDao<Page> {
  load: ContentPageConfiguration<Page>['loadPage'];
  /** Finds a page as it was when the person last opened it, if that isn't too long ago. */
  find: (labDomain: LabDomainState, contentId: string) => Page | undefined;
}

/**
 * Loads pages of one kind of content. The last opened ones are also available without a network.
 */
function createContentPageDao<Page extends DetailPage>({
  name,
  schema,
  loadPage,
  getKept,
  keepAll,
}: ContentPageConfiguration<Page>): ContentPageDao<Page> {
  const idOf = ({ contentIdentifier }: Page) => contentIdentifier.contentId;

  keepInCache({
    key: name,
    version: () => 1,
    ...storedAsItIs<readonly Page[]>(readableItemsOf(name, schema)),
    getSource: ({ contentPages }) => getKept(contentPages),
    restore: keepAll,
  });

  return {
    async load(...question) {
      const { lifetime } = getLabDomain();
      await whenRestored();
      const answer = await loadPage(...question);
      const labDomain = getLabDomain();
      const contentTitle = answer.contentTitle || (findTitle(labDomain, idOf(answer)) ?? '');
      const page = { ...answer, contentTitle };
      // The person may have changed meanwhile.
      if (labDomain.lifetime !== lifetime) return page;
      const kept = getKept(labDomain.contentPages);
      keepAll(withinLimit([page, ...kept.filter((other) => idOf(other) !== idOf(page))]));
      return page;
    },
    find: ({ contentPages }, contentId) =>
      getKept(contentPages).find((page) => idOf(page) === contentId),
  };
}

export const programPages = createContentPageDao({
  name: 'programPages',
  schema: ProgramDetailComponents,
  loadPage: getProgramDetailPageMAP,
  getKept: ({ programs }) => programs,
  keepAll: (programs) => keep({ programs }),
});

export const recipePages = createContentPageDao({
  name: 'recipePages',
  schema: RecipeDetailPage,
  loadPage: getRecipeDetailPageMAP,
  getKept: ({ recipes }) => recipes,
  keepAll: (recipes) => keep({ recipes }),
});

export const workoutPages = createContentPageDao({
  name: 'workoutPages',
  schema: WorkoutDetailPage,
  loadPage: getWorkoutDetailPageMAP,
  getKept: ({ workouts }) => workouts,
  keepAll: (workouts) => keep({ workouts }),
});

export const interactiveWorkoutPages = createContentPageDao({
  name: 'interactiveWorkoutPages',
  schema: CameraWorkoutDetailPage,
  loadPage: getInteractiveWorkoutDetailPageMAP,
  getKept: ({ interactiveWorkouts }) => interactiveWorkouts,
  keepAll: (interactiveWorkouts) => keep({ interactiveWorkouts }),
});

export const checkInWorkoutPages = createContentPageDao({
  name: 'checkInWorkoutPages',
  schema: CameraWorkoutDetailPage,
  loadPage: getCheckInWorkoutDetailPageMAP,
  getKept: ({ checkInWorkouts }) => checkInWorkouts,
  keepAll: (checkInWorkouts) => keep({ checkInWorkouts }),
});
