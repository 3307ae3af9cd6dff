import { Record, type RecordOf } from 'immutable';

import type {
  Accessory,
  AccessoryStatus,
  DeviceInformation,
  FirmwareInformation,
  FirmwareUpdateState,
} from '#native';

export type LogInStatus =
  | 'UNKNOWN'
  | 'IS_LOGGING_IN'
  | 'IS_LOGGING_OUT'
  | 'LOGGED_IN'
  | 'LOG_IN_ERROR'
  | 'LOGGED_OUT';

export interface AuthenticationFields {
  logInStatus: LogInStatus;
  /** Why the last sign-in failed. */
  logInError: unknown;
  /**
   * The stage of the account's program: "Alpha" marks an alpha account, and a sign-out sets
   * "Public".
   */
  featureStage: string | undefined;
}

export type AuthenticationState = RecordOf<AuthenticationFields>;

const createAuthenticationState = Record<AuthenticationFields>({
  logInStatus: 'UNKNOWN',
  logInError: undefined,
  featureStage: undefined,
});

/** The profile as entered so far during onboarding. */
export interface StagedUserProfile {
  birthYear?: number;
  /** The month, from 1 to 12. */
  birthMonth?: number;
  birthDay?: number;
  /** The height in meters. */
  height?: number;
  /** The weight in kilograms. */
  weight?: number;
  sex?: string;
  ethnicity?: string;
  /** The wrist on which the band is worn. If it's undefined, it counts as "Left". */
  rosselWrist?: 'Left' | 'Right';
}

interface StagedOobeFields {
  profile: Readonly<StagedUserProfile>;
}

export type StagedOobeState = RecordOf<StagedOobeFields>;

const initialStagedUserProfile: StagedUserProfile = {};

const createStagedOobeState = Record<StagedOobeFields>({ profile: initialStagedUserProfile });

export type CapabilitySupport = 'SUPPORTED' | 'UNSUPPORTED' | 'UNKNOWN';

export interface AccessoryCapabilities {
  liveFitnessData: CapabilitySupport;
  textMessageForwarding: CapabilitySupport;
  toneAnalysis: CapabilitySupport;
  hapticFeedback: CapabilitySupport;
  phoneCalls: CapabilitySupport;
  mediaControls: CapabilitySupport;
}

export interface FirmwareUpdateStatus {
  type: FirmwareUpdateState;
}

/** The band's connection. It's "Undefined" until the band was first asked. */
export type StoredAccessoryStatus = AccessoryStatus | 'Undefined';

export type MicStatus = 'On' | 'Off' | 'Unknown';

export interface AccessoryFields {
  accessory: Accessory | null;
  firmwareInformation: FirmwareInformation | null;
  deviceInformation: DeviceInformation | null;
  accessoryStatus: StoredAccessoryStatus;
  firmwareUpdateStatus: FirmwareUpdateStatus;
  /** The band's bit mask of reasons why it can't capture audio now. */
  audioCapturePossible: number | null;
  audioCaptureOngoing: boolean | null;
  micStatus: MicStatus;
  capabilities: Readonly<AccessoryCapabilities>;
}

/** The paired band's last known state. */
export type AccessoryState = RecordOf<AccessoryFields>;

const createAccessoryState = Record<AccessoryFields>({
  accessory: null,
  firmwareInformation: null,
  deviceInformation: null,
  accessoryStatus: 'Undefined',
  firmwareUpdateStatus: { type: 'Unknown' },
  audioCapturePossible: null,
  audioCaptureOngoing: null,
  micStatus: 'Unknown',
  capabilities: {
    liveFitnessData: 'UNKNOWN',
    textMessageForwarding: 'UNSUPPORTED',
    toneAnalysis: 'UNKNOWN',
    hapticFeedback: 'UNSUPPORTED',
    phoneCalls: 'UNSUPPORTED',
    mediaControls: 'UNSUPPORTED',
  },
});

/** The last sync with the health data service. */
export interface TELVOSyncInformation {
  lastSyncTime: string;
}

interface TELVOFields {
  telvoSyncInformation: TELVOSyncInformation | null;
}

export type TELVOState = RecordOf<TELVOFields>;

const createTELVOState = Record<TELVOFields>({ telvoSyncInformation: null });

export interface NotificationSettingsFields {
  batteryLow: boolean;
  batteryCharged: boolean;
  featureDiscovery: boolean;
  completedActivitySession: boolean;
  sedentaryTimeRemainingLow: boolean;
}

/** Which notices the phone shows. */
export type NotificationSettingsState = RecordOf<NotificationSettingsFields>;

const createNotificationSettingsState = Record<NotificationSettingsFields>({
  batteryLow: false,
  batteryCharged: false,
  featureDiscovery: false,
  completedActivitySession: false,
  sedentaryTimeRemainingLow: false,
});

export type BandNotificationSetting = 'textMessageForwarding' | 'phoneCalls' | 'mediaControls';

type BandNotificationSettingsFields = { [Setting in BandNotificationSetting]: boolean };

/** Which notices the phone passes on to the band. */
export type BandNotificationSettingsState = RecordOf<BandNotificationSettingsFields>;

const createBandNotificationSettingsState = Record<BandNotificationSettingsFields>({
  textMessageForwarding: false,
  phoneCalls: false,
  mediaControls: false,
});

/**
 * Why the modal shows. "SetupNeeded" means that the band is connected, but was removed from the
 * account.
 */
export type FullPageModalReason = 'SessionUnhealthy' | 'AttentionRequired' | 'SetupNeeded';

/** Whether the application can be used. "Blocked" means that the modal can't be closed. */
export type AllowAppUsage = 'Allowed' | 'Blocked';

interface FullPageModalFields {
  show: boolean;
  reason: FullPageModalReason | null;
  allowAppUsage: AllowAppUsage;
}

export type FullPageModalInitState = RecordOf<FullPageModalFields>;

export const createFullPageModalState = Record<FullPageModalFields>({
  show: false,
  reason: null,
  allowAppUsage: 'Allowed',
});

interface CommonFields {
  authentication: AuthenticationState;
  stagedOobe: StagedOobeState;
  accessory: AccessoryState;
  telvo: TELVOState;
  notificationSettingsState: NotificationSettingsState;
  bandNotificationSettingsState: BandNotificationSettingsState;
  fullPageModal: FullPageModalInitState;
}

/** The `common` slice, for state that belongs to no single domain. */
export type CommonInitState = RecordOf<CommonFields>;

export const createCommonInitState = Record<CommonFields>({
  authentication: createAuthenticationState(),
  stagedOobe: createStagedOobeState(),
  accessory: createAccessoryState(),
  telvo: createTELVOState(),
  notificationSettingsState: createNotificationSettingsState(),
  bandNotificationSettingsState: createBandNotificationSettingsState(),
  fullPageModal: createFullPageModalState(),
});
