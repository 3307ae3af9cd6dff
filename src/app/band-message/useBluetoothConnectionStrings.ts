import { useEffect, useState } from 'react';

import { getStoredAccessoryDeviceInformation, mapDeviceType } from '#connectivity/accessory';

import { runUnawaited } from '../runUnawaited';
import { getString } from '../strings';

/** What to do about a band that can't connect. Without a stored band there is only the title. */
export function useBluetoothConnectionStrings() {
  const [model, setModel] = useState<'rossel' | 'view'>();

  useEffect(() => {
    runUnawaited("Reading the band's model", async () => {
      const band = await getStoredAccessoryDeviceInformation();
      if (band) setModel(mapDeviceType(band.deviceType) === 'qzv' ? 'view' : 'rossel');
    });
  }, []);

  return {
    hasScreen: model === 'view',
    title: getString('full_page_band_connection_title'),
    body: model && getString(`full_page_band_connection_body_${model}`),
    bulletPoints: model
      ? [
          getString(`full_page_band_connection_instruction1_${model}`),
          getString(`full_page_band_connection_instruction2_${model}`),
          getString('full_page_band_connection_instruction3'),
        ]
      : [],
  };
}
