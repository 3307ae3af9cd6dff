import { useEffect, useState } from 'react';

import {
  addConnectivityEventListener,
  Connectivity,
  getStoredAccessory,
  type Accessory,
} from '#connectivity/accessory';

import { attempt } from '../../attempt';
import { readState, TONE_STATES } from './bandStates';

/** The band to show while none is paired. */
const FAKE_BAND: Accessory = {
  identifier: 'fakeIdentifier',
  transport: 'GATT',
  name: 'fakeAccessory3   ',
};

/**
 * The paired band, with its connection and its states. They are read again with each of its events.
 */
export function useToneBand() {
  const [band, setBand] = useState(FAKE_BAND);
  const [isConnected, setIsConnected] = useState(false);
  const [states, setStates] = useState<readonly (boolean | number)[]>([]);
  const [eventCount, setEventCount] = useState(0);

  useEffect(() => attempt(async () => setBand((await getStoredAccessory()) ?? FAKE_BAND)), []);

  useEffect(
    () =>
      addConnectivityEventListener(({ accessory, payloadType }) => {
        // Live samples don't cause another read.
        if (accessory?.identifier !== band.identifier || !/State|Session/.test(payloadType)) return;
        setEventCount((count) => count + 1);
      }),
    [band],
  );

  useEffect(() => {
    let isOver = false;
    attempt(async () => {
      const status = await Connectivity.getAccessoryStatus(band);
      if (isOver) return;
      setIsConnected(status === 'Connected');
      if (status !== 'Connected') return;
      const values = await Promise.all(TONE_STATES.map((state) => readState(band, state)));
      if (!isOver) setStates(values);
    });
    return () => {
      isOver = true;
    };
  }, [band, eventCount]);

  return { band, isConnected, states };
}
