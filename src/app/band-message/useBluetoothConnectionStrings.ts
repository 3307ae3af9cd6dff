import { getStoredAccessoryDeviceInformation, mapDeviceType } from '#connectivity/accessory';
import { useAsyncLoader } from '#platform/loading';

import { getString } from '../strings';

async function findModel(): Promise<'rossel' | 'view' | undefined> {
  const band = await getStoredAccessoryDeviceInformation();
  if (!band) return undefined;
  return mapDeviceType(band.deviceType) === 'qzv' ? 'view' : 'rossel';
}

/**
 * Texts on what to do about a band that can't connect. Without a stored band there's only the
 * title.
 */
export function useBluetoothConnectionStrings(isOffAccount: boolean) {
  const { value: model } = useAsyncLoader(findModel);

  return {
    hasScreen: model === 'view',
    title: getString(
      isOffAccount ? 'full_page_band_setup_title' : 'full_page_band_connection_title',
    ),
    body:
      model &&
      getString(
        isOffAccount ? 'full_page_band_setup_body' : `full_page_band_connection_body_${model}`,
      ),
    bulletPoints: model
      ? [
          getString(`full_page_band_connection_instruction1_${model}`),
          getString(`full_page_band_connection_instruction2_${model}`),
          getString('full_page_band_connection_instruction3'),
        ]
      : [],
  };
}
