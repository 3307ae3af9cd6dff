import type { BatteryStatus, UnhealthyReason } from '#native';
import { listAccounts } from '#simulator/people';

import { sendEvent } from '../bridge/simulateModule';
import { authentication } from '../modules/authentication';
import { permissions } from '../modules/permissions';
import type { BandEvent } from './BandEvent';
import {
  deviceInformationOf,
  FULL_BATTERY,
  isConnected,
  isPaired,
  MUTED_BIT,
  sessionStatusOf,
  type NamedStates,
} from './BandState';
import { createStepControls } from './bandSteps';
import { createEarControls } from './ear/createEarControls';
import { clearEar, setReason } from './ear/ear';
import { describeFirmware, type BandIdentity } from './models';
import { listTraces } from './pipeline/traces';
import { createRecordControls } from './records/createRecordControls';
import { RECONNECT_MS } from './rules/connectionRules';
import { dispatch, readBand } from './runBands';
import {
  createRecord,
  isSwitchedOn,
  numberOf,
  type SettingFeature,
  type SettingValue,
} from './settingsRecord';
import { storeBand } from './storeBand';
import { createWorkoutControls } from './workouts/createWorkoutControls';

/** All that a test or the panel can see of one band, and do to it. */
export function createBandControls(identity: BandIdentity) {
  const { accessory, model, serialNumber } = identity;
  const state = () => readBand(identity);
  const send = (event: BandEvent) => dispatch(identity, event);
  const setStates = (states: Partial<NamedStates>) => send({ type: 'statesChanged', states });
  const setting = (feature: SettingFeature) => state().settings[numberOf(feature)];

  return {
    accessory,
    serialNumber,
    deviceType: model.deviceType,
    hasScreen: model.hasScreen,

    state,
    isConnected: () => isConnected(state()),
    isPaired: () => isPaired(state()),
    sessionStatus: () => sessionStatusOf(state()),
    deviceInformation: () => deviceInformationOf(identity, state()),
    firmwareInformation: () => describeFirmware(identity, state().firmware),
    /** The feature's record in Base64, if the band has one. */
    setting,
    isSwitchedOn(feature: SettingFeature) {
      const record = setting(feature);
      return record !== undefined && isSwitchedOn(record);
    },

    /**
     * Pairs, connects and stores the band at once, as if the application had done it in an earlier
     * run.
     */
    pair() {
      const { id } = authentication.signedInAccount() ?? listAccounts()[0];
      permissions.set('bluetooth', 'granted');
      send({ type: 'foundPaired', accountId: id });
      storeBand(identity);
    },

    ...createStepControls(identity),
    ...createRecordControls(identity),
    ...createWorkoutControls(identity),
    ...createEarControls(identity),
    /** The band's latest syncs, the oldest first. */
    traces: () => listTraces(identity),

    /**
     * Drops the connection. A paired band is back after that time. With `Infinity` it stays away.
     */
    dropConnection: (forMs = RECONNECT_MS) => send({ type: 'dropped', forMs }),
    leaveReach: () => send({ type: 'moved', isInReach: false }),
    enterReach: () => send({ type: 'moved', isInReach: true }),

    /** Sets the battery's level. At 0 the band is off. */
    setBattery(level: number, status: BatteryStatus = 'DISCHARGING') {
      if (!(level >= 0 && level <= FULL_BATTERY)) throw new RangeError(`${level} is no level.`);
      send({ type: 'batteryChanged', level, status });
    },
    wear: (isWorn: boolean) => send({ type: 'wornChanged', isWorn }),
    /** Makes the wearer sit still for that long. At 0 they move again. */
    sit: (minutesOfSitting: number) => send({ type: 'adjusted', to: { minutesOfSitting } }),
    /** Sets the heart rate. Null brings the calm pulse back. */
    setHeartRate: (heartRate: number | null) => send({ type: 'adjusted', to: { heartRate } }),
    /** Ends the band's live stream before the minute is over. */
    endLiveData: () => send({ type: 'liveDataEnded' }),

    /** Accepts the pairing on the band's screen. `decline` refuses it. */
    confirm: () => send({ type: 'confirmed', isAccepted: true }),
    decline: () => send({ type: 'confirmed', isAccepted: false }),

    loseKeys: () => send({ type: 'troubled', trouble: 'KeysMissing' }),
    needAttention: () => send({ type: 'troubled', trouble: 'AttentionRequired' }),
    turnUnhealthy: (trouble: UnhealthyReason) => send({ type: 'troubled', trouble }),
    factoryReset() {
      clearEar(identity);
      send({ type: 'factoryReset' });
    },

    setFirmware: (firmware: number) => send({ type: 'adjusted', to: { firmware } }),
    /** Makes the next firmware transfer fail halfway. The connection stays. */
    failNextTransfer: () => send({ type: 'adjusted', to: { failsNextTransfer: true } }),

    changeSetting: (feature: SettingFeature, value: SettingValue) =>
      send({ type: 'settingChanged', record: createRecord(feature, value, Date.now()) }),
    /**
     * Sets states such as `{ MessageAccessProfileConnected: true }` or `{
     * BleHeartRatePairedDevices: 1 }`.
     */
    setStates,
    isMuted: () => (state().states.AudioCapturePossible & MUTED_BIT) !== 0,
    mute: (isMuted: boolean) => setReason(identity, MUTED_BIT, isMuted),

    /** Sends any connectivity event about this band, also one that breaks the contract. */
    report: (payloadType: string, payloadValue: unknown) =>
      sendEvent('Connectivity', 'ConnectivityEvent', { accessory, payloadType, payloadValue }),
  };
}

export type SimulatedBand = ReturnType<typeof createBandControls>;
