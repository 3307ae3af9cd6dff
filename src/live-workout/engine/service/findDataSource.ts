import { getDeviceDataSource, type SessionDataSource } from '#biometrics/requests';
import { getStoredAccessory } from '#connectivity/accessory';
import { DataSourceType } from '#platform/health-data';

/** The data source of a workout without a band, as for one that is added by hand. */
export const NO_BAND: SessionDataSource = { type: DataSourceType.Rivuze, identifier: '' };

/**
 * The data source of a new workout. Null while there's a band that hasn't told its serial number.
 */
export async function findDataSource(): Promise<SessionDataSource | null> {
  const band = await getDeviceDataSource();
  if (band) return band;
  return (await getStoredAccessory()) ? null : NO_BAND;
}
