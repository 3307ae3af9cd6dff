import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';
import type { PermissionResult } from '#native';

/** The page from which an enrollment was opened, and to which it returns. Null is the home page. */
export type EnrollmentOrigin = 'Feed' | 'Insights' | 'LiveMode' | 'Settings' | 'Lab' | 'Hub';

/**
 * The state of voice tone. No sub-record holds a figure. Null is "not known yet", or "cleared".
 * Times are ISO 8601 texts.
 */
interface VerrinFields {
  accessory: {
    deviceAudioCaptureOngoing: boolean | null;
    deviceAudioCapturePossible: number | null;
    /** Whether the band listens for this person. False if it lacks their voice or schedule. */
    deviceAudioCaptureIntended: boolean | null;
    deviceBiomarkerCadence: string;
  };
  enrollment: {
    /** Whether the person has a voice profile. */
    enrollmentStatus: boolean | null;
    enrollmentOrigin: EnrollmentOrigin | null;
  };
  liveMode: {
    liveModeSessionOngoing: boolean | null;
    liveModeSessionsSummarySeen: boolean | null;
    liveModeLastRecordedSessionID: string | null;
  };
  navigationFlags: {
    /** Whether the landing page loads its day again when it comes to the front. */
    shouldAutoRefreshSessions: boolean;
  };
  /**
   * Android's last answer on the microphone's permission. Null while nobody has asked in this run.
   */
  phoneMicState: { phoneMicPermission: PermissionResult | null };
  calendarState: { calendarPermission: PermissionResult | null };
  dailySummaryUpdateState: {
    lastDailySummaryRefreshTime: string | null;
    /**
     * Whether the service may still be deleting data after an erasure, so that the feed's cards
     * stay hidden.
     */
    shouldFlushCache: boolean;
  };
  /**
   * Whether a screen reader is on. Tone neither sets nor reads this: its pages ask the phone
   * itself.
   */
  accessibilityState: { isVoiceOverEnabled: boolean };
  /** The service's last answer on whether the person has conversations. */
  sessionHistoryState: {
    hasHistoricalData: boolean | null;
    latestVbmSessionDate: string | null;
  };
}

type SubRecords = { [Name in keyof VerrinFields]: RecordOf<VerrinFields[Name]> };

export type VerrinDomainState = RecordOf<SubRecords>;

const subRecord = <Name extends keyof VerrinFields>(fields: VerrinFields[Name]) =>
  Record<VerrinFields[Name]>(fields)();

const createVerrinDomainState = Record<SubRecords>({
  accessory: subRecord<'accessory'>({
    deviceAudioCaptureOngoing: null,
    deviceAudioCapturePossible: null,
    deviceAudioCaptureIntended: null,
    deviceBiomarkerCadence: 'Unknown',
  }),
  enrollment: subRecord<'enrollment'>({ enrollmentStatus: null, enrollmentOrigin: null }),
  liveMode: subRecord<'liveMode'>({
    liveModeSessionOngoing: null,
    liveModeSessionsSummarySeen: null,
    liveModeLastRecordedSessionID: null,
  }),
  navigationFlags: subRecord<'navigationFlags'>({ shouldAutoRefreshSessions: false }),
  phoneMicState: subRecord<'phoneMicState'>({ phoneMicPermission: null }),
  calendarState: subRecord<'calendarState'>({ calendarPermission: null }),
  dailySummaryUpdateState: subRecord<'dailySummaryUpdateState'>({
    lastDailySummaryRefreshTime: null,
    shouldFlushCache: false,
  }),
  accessibilityState: subRecord<'accessibilityState'>({ isVoiceOverEnabled: false }),
  sessionHistoryState: subRecord<'sessionHistoryState'>({
    hasHistoricalData: null,
    latestVbmSessionDate: null,
  }),
});

type Changes = { [Name in keyof VerrinFields]?: Partial<VerrinFields[Name]> };

const change = (changes: Changes) => ({ type: 'VERRIN_DOMAIN_CHANGE', payload: changes }) as const;

/** Actions that each set one field and leave the others. */
export const verrinDomainActionCreators = {
  setDeviceAudioCaptureIntended: (deviceAudioCaptureIntended: boolean | null) =>
    change({ accessory: { deviceAudioCaptureIntended } }),
  setEnrollmentStatus: (enrollmentStatus: boolean) => change({ enrollment: { enrollmentStatus } }),
  setEnrollmentOrigin: (enrollmentOrigin: EnrollmentOrigin | null) =>
    change({ enrollment: { enrollmentOrigin } }),

  setLiveModeSessionOngoing: (liveModeSessionOngoing: boolean | null) =>
    change({ liveMode: { liveModeSessionOngoing } }),
  setLiveModeSessionSummarySeen: (liveModeSessionsSummarySeen: boolean | null) =>
    change({ liveMode: { liveModeSessionsSummarySeen } }),
  setLiveModeLastRecordedSessionID: (liveModeLastRecordedSessionID: string | null) =>
    change({ liveMode: { liveModeLastRecordedSessionID } }),

  setShouldAutoRefreshSessions: (shouldAutoRefreshSessions: boolean) =>
    change({ navigationFlags: { shouldAutoRefreshSessions } }),
  setPhoneMicPermission: (phoneMicPermission: PermissionResult) =>
    change({ phoneMicState: { phoneMicPermission } }),
  setCalendarPermission: (calendarPermission: PermissionResult) =>
    change({ calendarState: { calendarPermission } }),
  setLastDailySummaryRefreshTime: (lastDailySummaryRefreshTime: string) =>
    change({ dailySummaryUpdateState: { lastDailySummaryRefreshTime } }),
  setShouldFlushCache: (shouldFlushCache: boolean) =>
    change({ dailySummaryUpdateState: { shouldFlushCache } }),
  setIsVoiceOverEnabled: (isVoiceOverEnabled: boolean) =>
    change({ accessibilityState: { isVoiceOverEnabled } }),
  setHasHistoricalData: (hasHistoricalData: boolean | null) =>
    change({ sessionHistoryState: { hasHistoricalData } }),
  setLatestVbmSessionDate: (latestVbmSessionDate: string | null) =>
    change({ sessionHistoryState: { latestVbmSessionDate } }),

  resetDomainState: () => ({ type: 'VERRIN_DOMAIN_RESET' }) as const,
};

type VerrinActionCreators = typeof verrinDomainActionCreators;

const handlers: ActionHandlers<VerrinDomainState, ActionOf<VerrinActionCreators>> = {
  // The changes are merged as pairs, because the payload's parts are plain objects and the state's
  // are records.
  VERRIN_DOMAIN_CHANGE: (state, { payload }) => state.mergeDeep(Object.entries(payload)),
  VERRIN_DOMAIN_RESET: () => createVerrinDomainState(),
};

export const { reducer: verrinDomainReducer, shouldHandleAction } = createSliceReducer(
  createVerrinDomainState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    verrinDomain: VerrinDomainState;
  }
  interface DomainActionCreators extends VerrinActionCreators {}
}
