import type { FirmwareUpdateState } from '#native';

import type { Change, Report, Rules } from '../BandEvent';
import { nextFirmware } from '../models';

const PARTS = 10;
const PART_MS = 300;

const status = (state: FirmwareUpdateState, progress?: number): Report => ({
  payloadType: 'FirmwareUpdateStatusEvent',
  payloadValue: { state, progress },
});

function transferFrom(partsSent: number): Change {
  const isLastPart = partsSent === PARTS - 1;
  return {
    set: { update: { phase: 'transferring', partsSent } },
    schedule: {
      update: {
        type: isLastPart ? 'transferCompleted' : 'partSent',
        afterMs: PART_MS,
        step: { name: isLastPart ? 'Completed' : 'InProgress', orElse: 'transferFailed' },
      },
    },
  };
}

export const firmwareRules = {
  startUpdate: (band) => (band.update ? {} : transferFrom(0)),

  partSent(band) {
    if (band.update?.phase !== 'transferring') return {};

    const partsSent = band.update.partsSent + 1;
    if (band.failsNextTransfer && partsSent >= PARTS / 2) {
      return { set: { failsNextTransfer: false }, next: [{ type: 'transferFailed' }] };
    }
    return { ...transferFrom(partsSent), report: [status('InProgress', partsSent / PARTS)] };
  },

  /** Nothing of a failed transfer is kept, so the next one starts again. */
  transferFailed: () => ({
    set: { update: null },
    schedule: { update: undefined },
    report: [status('CompletedWithError')],
  }),

  transferCompleted: () => ({
    set: { update: { phase: 'transferred' } },
    schedule: {
      update: {
        type: 'rebootBegan',
        afterMs: 500,
        step: { name: 'Disconnected', orElse: 'transferFailed' },
      },
    },
    report: [status('Completed', 1)],
  }),

  rebootBegan: () => ({
    set: { update: { phase: 'rebooting' } },
    schedule: { update: { type: 'rebooted', afterMs: 1500 } },
    next: [{ type: 'circumstancesChanged' }],
  }),

  rebooted: (band) => ({
    set: { update: null, firmware: nextFirmware(band.firmware) ?? band.firmware },
    next: [{ type: 'circumstancesChanged' }],
  }),
} satisfies Partial<Rules>;
