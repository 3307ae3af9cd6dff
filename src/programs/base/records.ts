import type { CollectionType, Domain, MetricStatistic, NavigationDomain } from '#platform/catalog';

// What the services send and the phone keeps.

/** The services call a program that somebody follows an experiment. */
export interface UserExperimentInstance {
  /** The key of everything that the phone keeps about it. */
  experimentInstanceId: string;
  experimentInstanceVersion: number;
  /** The program's content id in the catalog. */
  experimentId: string;
  /** The program's revision in the catalog. */
  experimentVersion: string;
  status: 'ACTIVE' | 'COMPLETED' | 'CANCELLED' | 'DELETED';
  /** In epoch milliseconds, as the next ones. */
  startTime: number;
  expectedEndTime: number;
  createdTime?: number;
  completedAt?: number;
  /** In which its days are counted, if not here. */
  userTimeZone?: string;
}

export type OutcomeStateName = 'ADHERED' | 'NOT_ADHERED' | 'NO_DATA';

/** In capitals, unlike those of the results. */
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
  /** "STEPS", "SLEEPDURATION" and others. */
  metric?: string;
}

export interface AdherenceDay {
  /** By which its answer is sent. */
  dayId: string;
  /** As ISO text. */
  startTime: string;
  /** As ISO text; the day ends right before. */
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

/** A metric's values, one for each day that has one. */
export interface MetricDayValue {
  /** The day's start, as ISO text. */
  startTime: string;
  value: number;
}

export interface ExperimentMetricResult {
  /** One of `UserExperimentMetric`: "Steps". */
  metric: string;
  /** As the service names it: "Count". */
  unit: string;
  /** Before the program: empty when nothing was measured then. */
  baselineValues: MetricDayValue[];
  /** During the program. */
  trialValues: MetricDayValue[];
}

/** What a program has changed. */
export interface ExperimentResults {
  metrics: ExperimentMetricResult[];
}

export interface UserExperimentWrapper {
  userExperimentInstance: UserExperimentInstance;
  /** Without it, nothing is known about its days yet. */
  adherence?: AdherenceRecord;
  results?: ExperimentResults;
}

/** One time that somebody did a workout, a recipe or another short session. */
export interface HealthSessionInstance {
  sessionInstanceId?: string;
  sessionInstanceVersion?: number;
  contentId: string;
  contentVersion: string;
  contentType: string;
  /** As ISO text, as the next ones. These may carry the zone's name in brackets behind the offset. */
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
  /** "MINUTE", "DAY", "WEEK". */
  unit: string;
  /** "7 days". */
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

/** What the catalog tells of one program. */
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

/** Where a program's metric leads to. */
export interface NavigationTag {
  name: string;
  navigationDomain: NavigationDomain;
  /** One of `MetricPage`. Without it, the domain's page opens. */
  metricPage?: string;
  /** Explains the metric, in Markdown. */
  descriptionMarkdown?: string;
}

/** One condition of a question to the catalog. */
export interface FilterParam {
  type: string;
  value: string;
}
