export type NextExpectedStep =
  | 'none'
  | 'getInitialCloudStatus'
  | 'pollingCloudForStatus'
  | 'updatingSiloScore';

export type SheepReason =
  | { type: 'SheepExpectingActivityReason'; expecting: NextExpectedStep }
  | { type: 'SheepPollingActivityReason' };

export type RecalculationState = 'success' | 'internalError' | 'invalidInput';

/** Whether nights are being worked out, and if not, how the last attempt ended. */
export type SheepSpinnerState =
  | {
      type: 'NoSheep';
      recalculationState: RecalculationState;
      /** Whether it asks how far the nights are, or loads finished ones. */
      isAsking: boolean;
    }
  | { type: 'ShowSheep'; reasons: readonly SheepReason[] };

export const NO_SHEEP: SheepSpinnerState = {
  type: 'NoSheep',
  recalculationState: 'success',
  isAsking: false,
};
