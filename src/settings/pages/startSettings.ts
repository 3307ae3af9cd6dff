import { afterFirstScreen } from '#core/lifecycle';
import { isStoreBuild } from '#platform/utilities';

/**
 * Registers the widgets and placements after the first screen. Slots that are drawn earlier are
 * refreshed then.
 */
export async function startSettings(): Promise<void> {
  await afterFirstScreen();
  (await import('./placements/registerPlacements')).registerPlacements();
  if (!isStoreBuild()) (await import('./developer/demoPlacements')).registerDemoPlacements();
}
