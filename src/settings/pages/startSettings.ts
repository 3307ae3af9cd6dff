import { afterFirstScreen } from '#core/lifecycle';
import { isStoreBuild } from '#platform/utilities';

/** A slot that is drawn earlier asks again when its placements come. */
export async function startSettings(): Promise<void> {
  await afterFirstScreen();
  (await import('./placements/registerPlacements')).registerPlacements();
  if (!isStoreBuild()) (await import('./developer/demoPlacements')).registerDemoPlacements();
}
