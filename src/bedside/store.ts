import { Record, type RecordOf } from 'immutable';

import type { DeviceSettingValues } from '#bedside/contract';
import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

type SideOfBed = DeviceSettingValues['Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed'];

interface NocturoFields {
  /** The serial number, as the device has reported it. */
  DSN: string | undefined;
  /** The device's name. Nothing sets or reads it here: pages use the product's name. */
  DEVICE_NAME: string | undefined;
  SIDE_OF_BED_INFO: SideOfBed | undefined;
}

/** The device that is being set up. */
type NocturoState = RecordOf<NocturoFields>;

const createNocturoState = Record<NocturoFields>({
  DSN: undefined,
  DEVICE_NAME: undefined,
  SIDE_OF_BED_INFO: undefined,
});

export const nocturoActionCreators = {
  setNocturoDSN: (DSN: string | undefined) =>
    ({ type: 'SET_NOCTURO_DSN', payload: { DSN } }) as const,

  setNocturoDeviceName: (DEVICE_NAME: string | undefined) =>
    ({ type: 'SET_NOCTURO_DEVICE_NAME', payload: { DEVICE_NAME } }) as const,

  setNocturoSideOfBedinfo: (NOCTURO_SIDE_OF_BED_INFO: SideOfBed | undefined) =>
    ({ type: 'SET_SIDE_OF_BED_INFO', payload: { NOCTURO_SIDE_OF_BED_INFO } }) as const,
};
type NocturoActionCreators = typeof nocturoActionCreators;

const handlers: ActionHandlers<NocturoState, ActionOf<NocturoActionCreators>> = {
  SET_NOCTURO_DSN: (state, { payload }) => state.set('DSN', payload.DSN),
  SET_NOCTURO_DEVICE_NAME: (state, { payload }) => state.set('DEVICE_NAME', payload.DEVICE_NAME),
  SET_SIDE_OF_BED_INFO: (state, { payload }) =>
    state.set('SIDE_OF_BED_INFO', payload.NOCTURO_SIDE_OF_BED_INFO),
};

export const { reducer: nocturoReducer, shouldHandleAction: nocturoShouldHandleAction } =
  createSliceReducer(createNocturoState(), handlers);

declare module '#core/store' {
  interface DomainSlices {
    nocturoDomain: NocturoState;
  }
  interface DomainActionCreators extends NocturoActionCreators {}
}
