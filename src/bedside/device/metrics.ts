/*
 * Declares which events each metric can have, and creates one recorder for the set-up and one for
 * the settings. Callers name a metric and one of its events, as the device query does with
 * 'getDevices' and 'SuccessRate'. Lists that several metrics share are constants, so an edit to
 * one of them reaches every metric that uses it.
 */
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

/**
 * When a change fails, its error code is itself recorded as the event name, so these texts have to
 * agree with the codes.
 */
const FAILURE_KINDS = ['NETWORK_UNAVAILABLE', 'DEVICE_UNREACHABLE', 'UNKNOWN'] as const;
/**
 * Each change of a setting records a success rate of 1 or 0 and a latency, which includes the wait
 * for earlier changes of that setting. A failed one also records its kind.
 */
const CHANGE = ['SuccessRate', 'Latency', ...FAILURE_KINDS] as const;

/**
 * The attempts have a rate and a latency, while the connection states beside them have a name for
 * each stage or outcome.
 */
export const oobeMetrics = createMetrics({
  serviceName: 'NocturoOOBE',
  metrics: {
    DevicePlacementStep1: ['DurationOnScreen', 'LeftButtonClicks', 'RightButtonClicks'],
    DevicePlacementStep2: ['DurationOnScreen'],
    DevicePlacementStep3: ['DurationOnScreen'],
    DevicePlacementStep4: ['DurationOnScreen'],
    BTConnectionAttempt: ['SuccessRate', 'Latency'],
    WiFiConnectionAttempt: ['SuccessRate', 'Latency'],
    /** These events also exist with "FailureCode." and the code. */
    BTConnectionState: [
      'Searching',
      'SearchTimedOut',
      'WaitingUserSelection',
      'Connecting',
      'Connected',
      'ConnectionFailure',
    ],
    /** These events also exist with "ConnectionFailure." and the code. */
    WiFiConnectionState: [
      'ProvisioningUnconfiguredNetwork',
      'ProvisioningConfiguredNetwork',
      'Provisioned',
      'WifiConnectionError',
      'SetupFailure',
      'PasswordSaveToCorvane',
    ],
    CreateAssociation: ['SuccessRate', 'Latency', 'FailureCount'],
    BluetoothConnectionGetHelpPage: [
      'Count',
      'DevicePlugInInstructionCount',
      'DeviceSetUpModeInstructionCount',
    ],
    WifiConnectionGetHelpPage: ['Count'],
    OOBE: ['StartCount', 'CompletedCount', 'CompletedCount.AllFlows', 'Skip'],
    CreateAlarm: ['SuccessRate', 'Latency', 'EnableButtonClick'],
    CreateDisabledAlarm: ['SuccessRate', 'Latency', 'NotRightNowButtonClick'],
    SetWakelightTarget: [
      'StartCount',
      'CompletedCount',
      'FailureCount',
      // These names end with the number of attempts.
      'CompletedCount1',
      'CompletedCount2',
      'CompletedCount3',
      'CompletedCount4',
      'CompletedCount5',
    ],
    SetSideOfBedSetting: ['SuccessRate'],
    GetEndpointIdApi: DECORATED_METRICS,
    SetEndpointIdApi: DECORATED_METRICS,
  },
});

/**
 * `TimeZoneSetting` and `AudioAccessibility` add a count to the events of a change, and
 * `OSSGetSettingsApi` uses the same list for a read. `getDevices` has no latency, because its
 * query doesn't measure the time.
 */
export const settingsMetrics = createMetrics({
  serviceName: 'NocturoSettings',
  metrics: {
    NocturoSettings: ['Count'],
    ClockSetting: ['Count'],
    AudioAccessibilitySetting: ['Count'],
    UpdateClockBrightness: CHANGE,
    SetAdaptiveBrightness: CHANGE,
    SetDisplayBrightness: CHANGE,
    SetClock24HourFormat: CHANGE,
    SideOfBedSetting: CHANGE,
    AboutMyDeviceSetting: ['Count'],
    TimeZoneSetting: ['Count', ...CHANGE],
    DeregisterPress: ['Count'],
    DeviceInfoFetch: ['Latency', 'SuccessRate', 'Exception'],
    SetTimeZone: ['Latency', 'SuccessRate', 'Exception', 'ResponseCode.204'],
    OrvelSettingsFetch: [
      'Latency',
      'SuccessRate',
      'ADJUST_BRIGHTNESS_Fetch_SuccessRate',
      'DISPLAY_POWER_Fetch_SuccessRate',
      'ADAPTIVE_BRIGHTNESS_Fetch_SuccessRate',
      'CLOCK_TIME_FORMAT_Fetch_SuccessRate',
    ],
    /** These events also exist with "ConnectionFailure." and the code. */
    ChangeDeviceWiFiSetting: ['Count', 'Success'],
    AudioAccessibility: ['Count', ...CHANGE],
    OSSGetSettingApi: ['Latency', 'SuccessRate'],
    OSSGetSettingsApi: CHANGE,
    OSSSetSettingApi: ['Latency', 'SuccessRate'],
    getDevices: ['SuccessRate'],
    WakeLightsAPI: ['Latency', 'SuccessRate'],
  },
});
