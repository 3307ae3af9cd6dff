import type { Accessory } from '#connectivity/accessory';
import { NOTHING } from '#platform/machine';

import type { PairingState } from './PairingState';
import { all, bond, enter, onPairingFailed, report, run } from './steps';
import type { Phone, PairingChange, PairingRules } from './vocabulary';

/**
 * Adds a band to the list. If the report has nothing new, it's the same list, as each band reports
 * many times a second.
 */
function addAvailableAccessory(bands: readonly Accessory[], band: Accessory): readonly Accessory[] {
  const listed = bands.find(({ identifier }) => identifier === band.identifier);
  if (!listed) return [...bands, band];
  if (listed.name === band.name && listed.transport === band.transport) return bands;
  return bands.map((other) => (other === listed ? band : other));
}

function updateList(state: PairingState, set: Partial<PairingState>, phone: Phone): PairingChange {
  const { shouldShowAccessories, availableAccessories } = { ...state, ...set };
  const isSystemsTurn = phone.isIOS && shouldShowAccessories && availableAccessories.length > 0;
  return isSystemsTurn ? all({ set }, report('choiceLeftToSystem'), bond(undefined)) : { set };
}

export function reportScanEnd({
  availableAccessories,
  accessoryToConnect,
}: PairingState): PairingChange {
  const hasFound = availableAccessories.length > 0 || accessoryToConnect;
  return report(hasFound ? 'scanEndedWithBands' : 'scanEndedEmpty');
}

const pause = () => all(enter('paused'), report('scanInterrupted'));

export const scanRules = {
  bandFound(state, { band }, phone) {
    const availableAccessories = addAvailableAccessory(state.availableAccessories, band);
    if (availableAccessories === state.availableAccessories) return NOTHING;
    return updateList(state, { availableAccessories }, phone);
  },
  listDelayPassed: (state, _, phone) => updateList(state, { shouldShowAccessories: true }, phone),

  autoConnectDelayPassed: ({ availableAccessories: [only] }) =>
    all(report('autoConnected'), bond(only)),
  bandChosen: (_, { band }) => all(report('chosenInList'), bond(band)),

  // The phone's scan is shorter than the page's, so it's started again.
  scanCompleted: (state) => all(reportScanEnd(state), run({ type: 'startScan' })),
  scanFailed: () => all(report('scanFailed'), run({ type: 'checkPhone' })),
  timedOut: ({ availableAccessories }) =>
    availableAccessories.length > 0
      ? all(report('scanTimedOut'), onPairingFailed('notChosen'))
      : all(report('scanTimedOut'), report('scanTimedOutEmpty'), onPairingFailed('notFound')),

  appLeft: pause,
  covered: pause,
} satisfies PairingRules;
