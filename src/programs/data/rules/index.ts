// Not built yet: everything here answers "nothing known". Each part gets a file of its own.

import type { DateTime } from 'luxon';

import type { CollectionType, Domain, UserExperimentMetricUnit } from '#platform/catalog';
import type {
  AdherenceDay,
  AdherenceRecord,
  BadgingContext,
  BrowsePageItems,
  ContentCardData,
  ContentCarouselData,
  ContentDuration,
  ExperimentResults,
  FilterConfig,
  FilterParam,
  FilterSection,
  FilterSet,
  FilterWidget,
  LabDomainState,
  MediaPlaylist,
  OutcomeStateName,
  ProgramMetric,
  UserExperimentWrapper,
} from '#programs/base';

// Days.

export const ACTIVE_EXPERIMENT_LIMIT = 5;
export const MEDIA_ADHERENCE_LIMIT = 90;
export const VIEW_REPORT_LIMIT_DAYS = 7;

export const getCurrentAdherenceDay = (_wrapper: UserExperimentWrapper): AdherenceDay | undefined =>
  undefined;
export const getAllAdherenceDays = (_adherence: AdherenceRecord): AdherenceDay[] => [];
export const currentDayAdherenceState = (_wrapper: UserExperimentWrapper): OutcomeStateName =>
  'NO_DATA';
export const convertAdherenceStateToBoolean = (_state: OutcomeStateName): boolean | undefined =>
  undefined;
export const isMultiSegmentAdherence = (_adherence: AdherenceRecord): boolean => false;
export const convertDurationToDays = (_duration: ContentDuration): number => 0;

export interface ExperimentProgress {
  todayDate: DateTime;
  experimentStart: DateTime;
  daysSinceExperimentStart: number;
  experimentLengthDays: number;
  currentWeekOfExperiment: number;
}
export const getExperimentProgress = (
  { userExperimentInstance }: UserExperimentWrapper,
  todayDate: DateTime,
): ExperimentProgress => ({
  todayDate,
  experimentStart: todayDate.set({ millisecond: userExperimentInstance.startTime }),
  daysSinceExperimentStart: 0,
  experimentLengthDays: 0,
  currentWeekOfExperiment: 0,
});

/** How a day of the program gets marked, in words. */
export const getAdherenceActionText = (
  _collectionType: CollectionType,
  _mediaType?: MediaPlaylist['assets'][number]['type'],
  _automatedOnly = false,
): string => '';

// Answers.

/** Sends the answer for a day, and stores what follows from it. False if that has failed. */
export const updateAdherenceForDay = (
  _callerId: string,
  _dayId: string,
  _adhered: boolean,
  _wrapper: UserExperimentWrapper,
): Promise<boolean> => Promise.resolve(false);

/** How far a film or a sound was played, in one unit. */
interface Playback {
  assetId: string;
  position: number;
  duration: number;
}
/** Whether that marks today as done. */
export const shouldAdhereToMediaBasedProgram = (
  _playback: Playback,
  _wrapper: UserExperimentWrapper,
  _collectionType: CollectionType,
  _dailyMediaAssets: readonly MediaPlaylist[] = [],
  _segmentMediaAssets: readonly MediaPlaylist[] = [],
): boolean => false;

/** A session was added, changed or deleted by hand: a program that counts it loads again. */
export const refreshActiveLabsForManualSession = (
  _domain: Domain,
  _sessionStart: DateTime,
): Promise<void> => Promise.resolve();

/** After a sync: programs that ended lately may count more by now. */
export const updateRecentCompletedLabs = (_callerId: string, _domain?: Domain): Promise<void> =>
  Promise.resolve();

// Results.

/** Yes once at most: it's noted as viewed. */
export const shouldShowCelebrationBottomSheet = (
  _wrapper: UserExperimentWrapper,
): Promise<boolean> => Promise.resolve(false);
/** Yes once at most: it's noted as viewed. */
export const shouldShowAdherenceBottomSheet = (
  _wrapper: UserExperimentWrapper,
  _collectionType: CollectionType,
): Promise<boolean> => Promise.resolve(false);
export const shouldShowEditAdherenceButton = (
  _collectionType: CollectionType,
  _expectedEndTime: number,
): boolean => false;

export type UnitSystem = 'imperial' | 'metric';
/** Results are shown in pounds and miles to everybody. */
export const UNIT_SYSTEM: UnitSystem = 'imperial';
/** A result's value in the unit that it's shown in. */
export const convertToValidLocalUnit = (
  value: number | undefined,
  _unitName: UserExperimentMetricUnit,
  _unitSystem: UnitSystem,
  _decimals = 3,
): { value?: number; unit: string } => ({ value, unit: '' });

/** One metric of a finished program, in its display unit. */
export interface MetricData {
  key: string;
  unit: string;
  baselineAggregateValue?: number;
  trialAggregateValue?: number;
  /** The program less the time before. */
  delta?: number;
  baselineValues: readonly DayValue[];
  trialValues: readonly DayValue[];
  trialAdheredDaysAggregateValue?: number;
  trialNotAdheredDaysAggregateValue?: number;
  /** Done less not done. */
  deltaByAdherenceStatus?: number;
  minAdheredValue?: number;
  maxAdheredValue?: number;
  fullAdherence: boolean;
}
/** The day of the program, from 0; those before it count down from -1. */
export interface DayValue {
  day: number;
  value: number;
}
export interface ParsedResults {
  primaryMetric?: MetricData;
  secondaryMetrics: MetricData[];
  /** One for each day of the program. */
  adherence: OutcomeStateName[];
}
export const parseResultsData = (
  _startTime: number,
  _durationInDays: number,
  _primaryMetric: ProgramMetric | undefined,
  _secondaryMetrics: readonly ProgramMetric[],
  _results: ExperimentResults,
  _adherence?: AdherenceRecord,
): ParsedResults => ({ secondaryMetrics: [], adherence: [] });

// Filters. The loads end when the catalog has answered or failed; the slice says which.

export const filterParamsFor = (
  _domains: readonly Domain[],
  _selectedFilter: FilterParam,
  _impactStatements?: readonly string[],
): FilterSet => [];
export const convertFilterSectionToFilterParams = (
  _sections: readonly FilterSection[],
  _toggled?: FilterParam,
): FilterSet => [];
export const findToggleFilterIndex = (_filters: FilterSet, _filter: FilterParam): number => -1;
export type BrowseContentKey =
  | 'PROGRAMS'
  | 'WORKOUTS'
  | 'RECIPES'
  | 'SLEEP_SINGLES'
  | 'MINDFULNESS_SINGLES';
export const getBaseFilterParams = (
  _domain: Domain,
  _contentKey: BrowseContentKey,
): FilterSet => [];
export const countFilters = (_filters: {
  filterConfig?: FilterConfig;
  filterWidget?: FilterWidget;
}): number => 0;

export const loadRelatedLabs = (
  _domains: readonly Domain[],
  _impactStatements?: readonly string[],
): Promise<void> => Promise.resolve();
/** Loads the contents that these filters name, for `getCarouselDataFromRelatedLabsConfig`. */
export const loadCustomContent = (_filters: FilterSet): Promise<void> => Promise.resolve();
export const loadRelatedLabsWithFilter = (
  _domains: readonly Domain[],
  _selectedFilter: FilterParam,
): Promise<void> => Promise.resolve();
export const loadNextRelatedLabs = (_filters: FilterSet): Promise<void> => Promise.resolve();
export const refreshHompageFeaturedCarousels = (): Promise<void> => Promise.resolve();

// What the slice holds, as the views need it. The same question gets the same value until it changes.

const NOTHING: never[] = [];

/** A list's cards, or its carousels. */
export const transformContentToBrowseCards = (
  _items: BrowsePageItems,
  _images: ReadonlyMap<string, string>,
  _badges: BadgingContext,
): { cardsData: readonly ContentCardData[]; carousels: readonly ContentCarouselData[] } => ({
  cardsData: NOTHING,
  carousels: NOTHING,
});

export const activeAndCompletedUserExperimentsSelector = (
  _labDomain: LabDomainState,
): readonly UserExperimentWrapper[] => NOTHING;
/** By the programs' content ids. */
export const completedExperimentsSelector = (
  _labDomain: LabDomainState,
): ReadonlyMap<string, readonly UserExperimentWrapper[]> => new Map();
export const successfullyCompletedExperimentsSelector = (
  _labDomain: LabDomainState,
): readonly UserExperimentWrapper[] => NOTHING;
export const unsuccessfullyCompletedExperiments = (
  _labDomain: LabDomainState,
): readonly UserExperimentWrapper[] => NOTHING;
export const getDisplayableActiveUserExperimentCount = (_labDomain: LabDomainState): number => 0;

export type DomainCounts = readonly { domain: Domain; count: number }[];
export const successfulCompletedDomainCountsSelector = (
  _labDomain: LabDomainState,
): {
  programsTotalCount: number;
  programsDomainsCount: DomainCounts;
  singlesDomainsCount: DomainCounts;
} => ({ programsTotalCount: 0, programsDomainsCount: NOTHING, singlesDomainsCount: NOTHING });
