import { useEffect, useEffectEvent, useState } from 'react';

import {
  addConnectivityEventListener,
  Connectivity,
  getStoredAccessory,
  setStoredAccessory,
  type Accessory,
  type ConnectivityEvent,
  type DeviceInformation,
  type FirmwareInformation,
} from '#connectivity/accessory';
import { usePageParams } from '#core/navigation';
import type { StoredAccessoryStatus } from '#core/store';
import type { DeviceConfiguration } from '#native';

import { attempt } from './alerts';

interface Information {
  deviceInformation?: DeviceInformation;
  deviceConfiguration?: DeviceConfiguration;
  firmwareInformation?: FirmwareInformation;
}

type Block = keyof Information;

const QUERIES = {
  deviceInformation: 'getDeviceInformation',
  deviceConfiguration: 'getDeviceConfiguration',
  firmwareInformation: 'getFirmwareInformation',
} as const;

export interface DebugBand extends Information {
  accessory?: Accessory;
  accessoryStatus: StoredAccessoryStatus;
  fetchAgain: (block: Block) => void;
  /**
   * Runs an operation on the page's band. If it fails, or there is no band, that shows below the
   * heading.
   */
  ask: (heading: string, operation: (band: Accessory) => Promise<unknown>) => Promise<void>;
}

interface Options {
  /** What to ask the band each time that it's found connected. */
  blocks: readonly Block[];
  /** Called with the events of the page's band, and of no other. */
  onEvent: (event: ConnectivityEvent, band: Pick<DebugBand, 'ask'>) => void;
}

/**
 * Stores a band unless it's stored already, as that would report that it was removed and a new one
 * has come.
 */
async function storeIfNew(band: Accessory) {
  const stored = await getStoredAccessory();
  if (stored?.identifier !== band.identifier) await setStoredAccessory(band);
}

/** Follows the band with which the page was opened, or else the stored one. */
export function useDebugBand({ blocks, onEvent }: Options): DebugBand {
  const [accessory, setAccessory] = useState(usePageParams<'AccessoryDetailPage'>().accessory);
  const [accessoryStatus, setStatus] = useState<StoredAccessoryStatus>('Undefined');
  const [information, setInformation] = useState<Information>({});

  const ask: DebugBand['ask'] = (heading, operation) =>
    attempt(heading, async () => {
      if (!accessory) throw new Error('Accessory is not defined');
      await operation(accessory);
    });

  function fetchBlock(band: Accessory, block: Block) {
    return attempt(null, async () => {
      const answer = await Connectivity[QUERIES[block]](band);
      setInformation((known) => ({ ...known, [block]: answer }));
    });
  }

  function fetchAll(band: Accessory) {
    for (const block of blocks) void fetchBlock(band, block);
  }

  function takeBand(band: Accessory) {
    setAccessory(band);
    void attempt(null, async () => {
      const status = await Connectivity.getAccessoryStatus(band);
      setStatus(status);
      if (status === 'Connected') fetchAll(band);
    });
  }

  function handleSession(band: Accessory, sessionEvent: string) {
    switch (sessionEvent) {
      case 'Created':
        return setStatus('Undefined');
      case 'Connected':
        setStatus('Connected');
        fetchAll(band);
        return void attempt(null, () => storeIfNew(band));
      case 'Disconnected':
      case 'Failed':
      case 'Released':
      case 'Disposed':
        setStatus('Disconnected');
        return setInformation({});
      case 'TransportChanged':
        return takeBand(band);
      default:
    }
  }

  const handle = useEffectEvent((event: ConnectivityEvent) => {
    if (!accessory || event.accessory?.identifier !== accessory.identifier) return;

    if (event.payloadType === 'SessionEvent') handleSession(event.accessory, event.payloadValue);
    onEvent(event, { ask });
  });

  const start = useEffectEvent(() =>
    attempt('Error while getting stored accessory:', async () => {
      const band = accessory ?? (await getStoredAccessory());
      if (band) takeBand(band);
    }),
  );

  useEffect(() => {
    void start();
    return addConnectivityEventListener((event) => handle(event));
  }, []);

  const fetchAgain = (block: Block) => void (accessory && fetchBlock(accessory, block));

  return { ...information, accessory, accessoryStatus, fetchAgain, ask };
}
