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

/** A set of filters. Their order counts, as the JSON text is the key of what was loaded. */
export type FilterSet = readonly FilterParam[];

/** The state of a catalog page for one set of filters. */
export interface BrowsePageConfigEntry {
  /** The content of all pages that have come so far. */
  config?: BrowsePage;
  loading: boolean;
  /** Whether the running load is for another page. */
  nextPageLoading: boolean;
  /** When the first page came, in epoch milliseconds. 0 if it never did. */
  lastSyncEpochMillis: number;
  /** The error of the last load, if it has failed. */
  error?: unknown;
}

/** Catalog pages by the JSON texts of their filter sets. */
export type BrowsePageConfigs = ReadonlyMap<string, BrowsePageConfigEntry>;

/** Components by the programs' content ids. */
export type ProgramComponentsById = Readonly<{ [contentId: string]: ProgramComponents }>;

export interface AdherenceReminderSettings {
  adherenceReminderEnabled: boolean;
  /** The reminder's local time of day. */
  reminderHour: number;
  reminderMinute: number;
}

export interface Bookmark {
  /** The id of the entry in the saved list. Empty if the content was removed. */
  associationId: string;
  /** When this was known. Pages that were asked for earlier know less. */
  updateTimeEpochSeconds: number;
}

/** Bookmarks by content id. */
export type Bookmarks = Readonly<{ [contentId: string]: Bookmark }>;

/** Whether camera workouts are offered. */
export interface WAIStatus {
  isEnabled: boolean;
  /** When this was last looked up, in epoch milliseconds. 0 if never. */
  lastSyncEpochMillis: number;
}

export interface LabDomainFields {
  /**
   * A new object each time the slice is cleared. Answers to earlier requests then belong to nobody.
   */
  lifetime: object;

  /**
   * The programs that the person follows now. Like the next lists, this is undefined until it was
   * loaded once.
   */
  activeUserExperimentWrappers?: readonly UserExperimentWrapper[];
  completedUserExperimentWrappers?: readonly UserExperimentWrapper[];
  completedHealthSessionInstances?: readonly HealthSessionInstance[];
  activeProgramContentIdsToProgramComponents: ProgramComponentsById;
  completedProgramContentIdsToProgramComponents: ProgramComponentsById;
  /** The contents' pages that the person has opened, the newest first. */
  contentPages: Readonly<{
    programs: readonly ProgramDetailComponents[];
    recipes: readonly RecipeDetailPage[];
    workouts: readonly WorkoutDetailPage[];
    interactiveWorkouts: readonly CameraWorkoutDetailPage[];
    checkInWorkouts: readonly CameraWorkoutDetailPage[];
  }>;
  /** Reminders by the instances' ids. Undefined until the phone's record was read. */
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
  /** The saved contents. Undefined until they were loaded once. */
  savedCards?: readonly CatalogCard[];

  /** The filters that each list has at present. */
  programsBrowsePageQueryParams: FilterSet;
  workoutsBrowsePageQueryParams: FilterSet;
  sleepSinglesBrowsePageQueryParams: FilterSet;
  mindfulnessSinglesBrowsePageQueryParams: FilterSet;
  recipesBrowsePageQueryParams: FilterSet;

  /** Changes on this phone that the catalog's pages may not know yet. */
  bookmarks: Bookmarks;
  isWAIEnabled: WAIStatus;
  /** The addresses of pictures by their asset ids. */
  labImageIdsToSrc: ReadonlyMap<string, string>;
}

export type LabDomainState = RecordOf<LabDomainFields>;
