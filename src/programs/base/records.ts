import type { CollectionType, Domain, MetricStatistic, NavigationDomain } from '#platform/catalog';

// Records that the services send and the phone keeps.

/** One time that the person follows a program, which the services call an experiment. */
export interface UserExperimentInstance {
  /** The key of everything that the phone stores about this instance. */
  experimentInstanceId: string;
  experimentInstanceVersion: number;
  /** The program's content id in the catalog. */
  experimentId: string;
  /** The program's revision in the catalog. */
  experimentVersion: string;
  status: 'ACTIVE' | 'COMPLETED' | 'CANCELLED' | 'DELETED';
  /** The program's start. This and the next times are in epoch milliseconds. */
  startTime: number;
  expectedEndTime: number;
  createdTime?: number;
  completedAt?: number;
  /** The time zone of the program's days, if it isn't the phone's. */
  userTimeZone?: string;
}

export type OutcomeStateName = 'ADHERED' | 'NOT_ADHERED' | 'NO_DATA';

/** Units in capitals, unlike those in the results. */
export type OutcomeMetricUnit =
  | 'NOTAPPLICABLE'
  | 'PERCENTAGE'
  | 'MASSKILOGRAMS'
  | 'MASSGRAMS'
  | 'DISTANCEMETERS'
  | 'BEATSPERMINUTE'
  | 'DURATIONMILLISECONDS'
  | 'COUNT'
  | 'ENERGYKILOCALORIE'
  | 'METERSECOND'
  | 'MINUTEKILOMETER'
  | 'COUNTSMINUTE'
  | 'MINUTEOFDAY'
  | 'MINUTETIME'
  | 'UNKNOWN';

export interface AdherenceOutcome {
  outcomeState: OutcomeStateName;
  actualValue?: number;
  expectedValue?: number;
  metricUnit?: OutcomeMetricUnit;
  /** The measured metric: "STEPS", "SLEEPDURATION" and others. */
  metric?: string;
}

export interface AdherenceDay {
  /** The id with which the day's answer is sent. */
  dayId: string;
  /** The start as ISO text. */
  startTime: string;
  /** The end as ISO text. It isn't part of the day any more. */
  endTime: string;
  outcome: AdherenceOutcome;
}

/** Consecutive days of a program, often a week. */
export interface AdherenceSegment {
  segmentId: string;
  startTime: string;
  endTime: string;
  outcome: AdherenceOutcome;
  days: AdherenceDay[];
}

export interface AdherenceRecord {
  segments: AdherenceSegment[];
  rate: { isAdhered: boolean; value: number };
}

/** The values of a metric, one for each day that has one. */
export interface MetricDayValue {
  /** The day's start, as ISO text. */
  startTime: string;
  value: number;
}

export interface ExperimentMetricResult {
  /** The metric's name from `UserExperimentMetric`, such as "Steps". */
  metric: string;
  /** The service's name of the unit, such as "Count". */
  unit: string;
  /** Values from before the program. Empty if nothing was measured then. */
  baselineValues: MetricDayValue[];
  /** Values during the program. */
  trialValues: MetricDayValue[];
}

/** The results of a program. */
export interface ExperimentResults {
  metrics: ExperimentMetricResult[];
}

export interface UserExperimentWrapper {
  userExperimentInstance: UserExperimentInstance;
  /** The program's days. Undefined while nothing is known about them. */
  adherence?: AdherenceRecord;
  results?: ExperimentResults;
}

/** One session in which the person did a workout, a recipe or another short content. */
export interface HealthSessionInstance {
  sessionInstanceId?: string;
  sessionInstanceVersion?: number;
  contentId: string;
  contentVersion: string;
  contentType: string;
  /** The times are ISO texts. They may have the zone's name in brackets after the offset. */
  createdTime?: string;
  startTime?: string;
  completedAt?: string;
  userTimeZone?: string;
  status: 'ACTIVE' | 'COMPLETED' | 'CANCELLED' | 'DELETED';
  /** "ACTIVITY_SESSION_ID" names the activity session that recorded it. */
  instanceMetadata?: Record<string, string>;
}

export interface ContentDuration {
  value: number;
  /** The unit: "MINUTE", "DAY" or "WEEK". */
  unit: string;
  /** The length in words, such as "7 days". */
  description: string;
}

export interface ContentProvider {
  name: string;
  title?: string;
  /** A picture's asset id. */
  logoAsset?: string;
}

export interface ProgramMetric {
  key: string;
  title: string;
  description: string;
  statistic: MetricStatistic;
}

export interface MediaPlaylist {
  title: string;
  assets: { id: string; type: 'Audio' | 'Picture' | 'Video' }[];
}

/** The catalog's data about one program. */
export interface ProgramComponents {
  contentId: string;
  revisionId: string;
  contentTitle: string;
  domain: Domain;
  duration: ContentDuration;
  collectionType: CollectionType;
  /** The question that is asked each day. */
  adherencePrompt: string;
  adherenceReminder?: { notificationText: string; defaultHour: number; defaultMinute: number };
  /** A picture's asset id. */
  imageFull?: string;
  provider: ContentProvider;
  primaryMetrics: ProgramMetric[];
  secondaryMetrics: ProgramMetric[];
  longTermBenefits?: { title: string; description: string };
  isExperimentNew: boolean;
  dailyMediaAssets?: MediaPlaylist[];
  segmentMediaAssets?: MediaPlaylist[];
}

/** The page to which a program's metric leads. */
export interface NavigationTag {
  name: string;
  navigationDomain: NavigationDomain;
  /** The page's name from `MetricPage`. By default, the domain's page opens. */
  metricPage?: string;
  /** A text in Markdown that explains the metric. */
  descriptionMarkdown?: string;
}

/** One condition of a request to the catalog. */
export interface FilterParam {
  type: string;
  value: string;
}
