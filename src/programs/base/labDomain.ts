import type { RecordOf } from 'immutable';

import type {
  BrowsePage,
  CameraWorkoutDetailPage,
  CatalogCard,
  ProgramDetailComponents,
  RecipeDetailPage,
  WorkoutDetailPage,
} from './catalogPages';
import type {
  FilterParam,
  HealthSessionInstance,
  ProgramComponents,
  UserExperimentWrapper,
} from './records';

// The programs' slice of the store.

/** The order counts. Its JSON text is the key of what was loaded for it. */
export type FilterSet = readonly FilterParam[];

/** What is known of a catalog page for one set of filters. */
export interface BrowsePageConfigEntry {
  /** With all pages that have come so far. */
  config?: BrowsePage;
  loading: boolean;
  /** The load under way is for a further page. */
  nextPageLoading: boolean;
  /** When the first page came; 0 if never. */
  lastSyncEpochMillis: number;
  /** Of the last load, if it has failed. */
  error?: unknown;
}

/** By the JSON texts of their filter sets. */
export type BrowsePageConfigs = ReadonlyMap<string, BrowsePageConfigEntry>;

/** By the programs' content ids. */
export type ProgramComponentsById = Readonly<{ [contentId: string]: ProgramComponents }>;

export interface AdherenceReminderSettings {
  adherenceReminderEnabled: boolean;
  /** Local time of day. */
  reminderHour: number;
  reminderMinute: number;
}

export interface Bookmark {
  /** Empty when the content was taken off the saved list. */
  associationId: string;
  /** A page that was asked for earlier knows less. */
  updateTimeEpochSeconds: number;
}

/** By content id. */
export type Bookmarks = Readonly<{ [contentId: string]: Bookmark }>;

/** Whether camera workouts are offered. */
export interface WAIStatus {
  isEnabled: boolean;
  /** 0 until it was looked up. */
  lastSyncEpochMillis: number;
}

export interface LabDomainFields {
  /** Another one each time the slice is cleared: what was asked for before belongs to nobody. */
  lifetime: object;

  /** Undefined until they were loaded once, as the next ones. */
  activeUserExperimentWrappers?: readonly UserExperimentWrapper[];
  completedUserExperimentWrappers?: readonly UserExperimentWrapper[];
  completedHealthSessionInstances?: readonly HealthSessionInstance[];
  activeProgramContentIdsToProgramComponents: ProgramComponentsById;
  completedProgramContentIdsToProgramComponents: ProgramComponentsById;
  /** The contents' own pages that the person has opened, the newest first. */
  contentPages: Readonly<{
    programs: readonly ProgramDetailComponents[];
    recipes: readonly RecipeDetailPage[];
    workouts: readonly WorkoutDetailPage[];
    interactiveWorkouts: readonly CameraWorkoutDetailPage[];
    checkInWorkouts: readonly CameraWorkoutDetailPage[];
  }>;
  /** By the instances' ids. Undefined until the phone's record was read. */
  adherenceReminderSettings?: Readonly<{
    [experimentInstanceId: string]: AdherenceReminderSettings;
  }>;

  programsBrowsePageConfigs: BrowsePageConfigs;
  workoutsBrowsePageConfigs: BrowsePageConfigs;
  sleepSinglesBrowsePageConfigs: BrowsePageConfigs;
  mindfulnessSinglesBrowsePageConfigs: BrowsePageConfigs;
  recipesBrowsePageConfigs: BrowsePageConfigs;
  relatedLabsConfigs: BrowsePageConfigs;
  contentCarousels: BrowsePageConfigs;
  bookmarksContentCarousels: BrowsePageConfigs;
  /** Undefined until it was loaded once. */
  savedCards?: readonly CatalogCard[];

  /** The filters that each list shows now. */
  programsBrowsePageQueryParams: FilterSet;
  workoutsBrowsePageQueryParams: FilterSet;
  sleepSinglesBrowsePageQueryParams: FilterSet;
  mindfulnessSinglesBrowsePageQueryParams: FilterSet;
  recipesBrowsePageQueryParams: FilterSet;

  /** Where the phone knows better than the catalog's pages. */
  bookmarks: Bookmarks;
  isWAIEnabled: WAIStatus;
  /** The pictures' addresses by their asset ids. */
  labImageIdsToSrc: ReadonlyMap<string, string>;
}

export type LabDomainState = RecordOf<LabDomainFields>;
