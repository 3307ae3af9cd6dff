/*
 * Tells which fields a page's answer is sure to have, as a tree that keepPromised receives with
 * the answer. Shared shapes such as detailPage are spread into the pages that extend them. A page
 * id without an entry of its own falls back to the shape of a browse page.
 */
import type { Promised } from '#simulator/promises';

// The fields that each page is sure to have, by the pages' ids.

const card = { contentId: true, contentType: true, domainId: true, title: true } as const;

/**
 * An array with one element describes the elements of a list, so cards and carousels may have any
 * length.
 */
const browsePage = {
  browsePageItems: { layoutType: true, cards: [card], carousels: [{ title: true, cards: [card] }] },
  paginationToken: true,
  filterConfig: true,
  domainsFilterWidget: true,
} as const;

const detailPage = {
  pageStatus: true,
  contentImage: true,
  customerTriggeredAction: { label: true },
} as const;

const workoutPage = {
  ...detailPage,
  belowFoldMarkdown: true,
  activityType: true,
  mediaPlaylists: true,
  contentMetadata: true,
} as const;

const program = {
  contentId: true,
  revisionId: true,
  contentTitle: true,
  domain: true,
  duration: true,
  collectionType: true,
  adherencePrompt: true,
  provider: true,
  primaryMetrics: [{ key: true, title: true, description: true, statistic: true }],
  secondaryMetrics: [{ key: true, title: true, description: true, statistic: true }],
  longTermBenefits: true,
  isExperimentNew: true,
} as const;

/**
 * ProgramComponents describes a single program. BatchProgramComponents puts the same shape under
 * '*' in place of a field name.
 */
const PAGES: Readonly<Partial<Record<string, Promised>>> = {
  SavedList: { cards: [card] },
  BatchProgramComponents: { '*': program },
  ProgramComponents: program,
  ProgramDetail: {
    ...detailPage,
    contentIdentifier: true,
    domainId: true,
    contentTitle: true,
    description: true,
    duration: true,
    adherenceCollectionType: true,
  },
  WorkoutDetail: workoutPage,
  InteractiveWorkoutDetail: workoutPage,
  CheckInWorkoutDetail: workoutPage,
  RecipeDetail: {
    ...detailPage,
    macronutrientList: [{ displayName: true, quantity: true, unit: true }],
    ingredientSection: true,
    instructionSection: true,
    sectionList: true,
    ingredientList: true,
  },
  ActivitySessionDetail: { contentTitle: true, contentImage: true, provider: { name: true } },
};

export const promisesOf = (pageId: string): Promised => PAGES[pageId] ?? browsePage;
