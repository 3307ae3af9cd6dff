import { isOtaErrorState, type OtaState } from '#onboarding/ota';

export type OtaViewState =
  | { type: 'Complete' }
  | { type: 'BatteryLow' }
  | { type: 'InProgress'; otaState: OtaState }
  | { type: 'Error'; otaState: OtaState; errorCount: number };

export function translateOtaState(otaState: OtaState, errorCount: number): OtaViewState {
  if (otaState === 'otaNothingToDo') return { type: 'Complete' };
  if (otaState === 'otaBatteryTooLowState') return { type: 'BatteryLow' };
  if (isOtaErrorState(otaState)) return { type: 'Error', otaState, errorCount };
  return { type: 'InProgress', otaState };
}
