import type { NativeWifiNetwork } from '#native';

import type { ChosenNetwork, DiscoveredDevice, SetUpFailure } from './SetUpState';

/** What the person does. The pages send these. */
export type PersonEvent =
  | { type: 'sideOfBedChosen'; side: 'LEFT' | 'RIGHT' }
  /** The page is read, or what it asked for is granted. */
  | { type: 'nextPressed' }
  | { type: 'backPressed' }
  | { type: 'deviceMarked'; advertisedName: string }
  /** Also by a touch outside the list. */
  | { type: 'deviceConfirmed' }
  | { type: 'rescanPressed' }
  | { type: 'networkChosen'; network: ChosenNetwork }
  | { type: 'passwordEntered'; network: ChosenNetwork; password: string; shouldSave: boolean }
  | { type: 'wakeUpTimeChosen'; time: string }
  | { type: 'firstAlarmSettled' }
  | { type: 'tryAgainPressed' }
  | { type: 'closed' };

/** What phone, device and services report. Of an earlier attempt it counts no more. */
export type ReportedEvent =
  | { type: 'permissionsChecked'; step: 'bluetooth' | 'location'; isGranted: boolean }
  | { type: 'devicesReported'; devices: readonly DiscoveredDevice[] }
  | {
      type: 'networksReported';
      configured: readonly NativeWifiNetwork[];
      others: readonly NativeWifiNetwork[];
      serialNumber?: string;
    }
  | { type: 'setUpFailed'; code: string }
  | { type: 'wifiFailed'; code: string }
  | { type: 'joined' }
  | { type: 'associated' }
  | { type: 'stepFailed'; failure: SetUpFailure; attempt: number }
  | { type: 'timePassed'; attempt: number };

export type SetUpEvent = PersonEvent | ReportedEvent;
