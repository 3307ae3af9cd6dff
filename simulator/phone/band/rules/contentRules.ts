// Rules for the band's data: battery, wrist, settings and states.

import type { BandEvent, Report, Rules, Surroundings } from '../BandEvent';
import {
  deviceInformationOf,
  FACTORY_STATES,
  isConnected,
  OFF_WRIST_BIT,
  type BandState,
} from '../BandState';
import { mergeRecords, readRecord } from '../settingsRecord';
import { reportStates } from './reportStates';

const RECEIVED_SETTINGS_KEPT = 100;

/** Reports changes only while the band is connected. It changes in any case. */
const ifConnected = (band: BandState, reports: Report[]) => (isConnected(band) ? reports : []);

function reportInformation(band: BandState, { identity }: Surroundings): Report[] {
  return ifConnected(band, [
    { payloadType: 'DeviceInformationEvent', payloadValue: deviceInformationOf(identity, band) },
  ]);
}

export const contentRules = {
  batteryChanged(band, { level, status }, around) {
    const set = { batteryLevel: level, batteryStatus: status };
    const isSwitchedOnOrOff = (level === 0) !== (band.batteryLevel === 0);
    return {
      set,
      report: reportInformation({ ...band, ...set }, around),
      next: isSwitchedOnOrOff ? [{ type: 'circumstancesChanged' }] : [],
    };
  },

  wornChanged(band, { isWorn }, around) {
    if (isWorn === band.isWorn) return {};

    const otherReasons = band.states.AudioCapturePossible & ~OFF_WRIST_BIT;
    const AudioCapturePossible = otherReasons | (isWorn ? 0 : OFF_WRIST_BIT);
    return {
      set: { isWorn },
      report: reportInformation({ ...band, isWorn }, around),
      next: [{ type: 'statesChanged', states: { AudioCapturePossible } }],
    };
  },

  write(band, { write }) {
    if (!isConnected(band)) return { set: { waitingWrites: [...band.waitingWrites, write] } };
    if ('states' in write) return { next: [{ type: 'statesChanged', ...write }] };

    const earlier = band.receivedSettings.slice(1 - RECEIVED_SETTINGS_KEPT);
    return {
      set: { receivedSettings: [...earlier, write.record] },
      next: [{ type: 'settingChanged', ...write }],
    };
  },

  settingChanged(band, { record }) {
    const { feature } = readRecord(record);
    const merged = mergeRecords(band.settings[feature], record);
    return {
      set: { settings: { ...band.settings, [feature]: merged } },
      report: ifConnected(band, [{ payloadType: 'AccessorySettingEvent', payloadValue: merged }]),
    };
  },

  statesChanged: (band, { states }, { identity }) => ({
    set: { states: { ...band.states, ...states } },
    report: ifConnected(band, reportStates(identity, states)),
    // The phone has ended the workout, so the band ends its own.
    next:
      states.ExerciseProfile === 0 && band.states.ExerciseProfile !== 0
        ? [{ type: 'workoutChanged', to: 'Idle' }]
        : [],
  }),

  factoryReset(band) {
    const losingKeys: BandEvent = { type: 'troubled', trouble: 'KeysMissing' };
    return {
      set: {
        settings: {},
        states: { ...FACTORY_STATES, AudioCapturePossible: band.isWorn ? 0 : OFF_WRIST_BIT },
        live: null,
        workout: null,
      },
      schedule: { live: undefined },
      next: band.isBonded ? [losingKeys] : [],
    };
  },

  adjusted: (_, { to }) => ({ set: to }),
} satisfies Partial<Rules>;
