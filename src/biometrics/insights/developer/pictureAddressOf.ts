import { buildSettings } from '#platform/utilities';

/** The address is always in the insights folder, whatever the name contains. */
export function pictureAddressOf(fileName: string): string {
  return buildSettings.get('insightsPictureFolder') + encodeURIComponent(fileName);
}
