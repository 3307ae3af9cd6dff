import { accessoryChoice } from './bond';
import { OTHER_BANDS } from './models';
import { radio } from './radio';
import { dispatch, readBand, reviewConnections } from './runBands';
import { endScan, isScanning, listAdvertisingBands } from './scanner';

function setOn(isOn: boolean) {
  if (isOn === radio.get().isOn) return;
  radio.set({ isOn });
  if (!isOn) endScan('Failed');
  reviewConnections();
}

/** The phone's Bluetooth, and what it can hear. */
export const bluetooth = {
  isOn: () => radio.get().isOn,
  turnOn: () => setOn(true),
  turnOff: () => setOn(false),
  isScanning,

  /** The bands that a scan would find, and that iOS offers in its choice. */
  advertising: () => listAdvertisingBands().map(({ accessory }) => accessory),
  /** iOS's choice of bands. It is open while the application bonds without naming a band. */
  choice: accessoryChoice.controls,

  mostOtherBands: OTHER_BANDS.length,
  countOtherBands: () => OTHER_BANDS.filter((other) => readBand(other).isInReach).length,
  /** Brings so many bands of other people into reach. A scan reports each ten times a second. */
  setOtherBands(count: number) {
    for (const [index, other] of OTHER_BANDS.entries()) {
      const isInReach = index < count;
      if (isInReach !== readBand(other).isInReach) dispatch(other, { type: 'moved', isInReach });
    }
  },
};
