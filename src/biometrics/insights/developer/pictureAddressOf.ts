import { buildSettings } from '#platform/utilities';

/** In the insights folder, and nowhere else, whatever the name holds. */
export function pictureAddressOf(fileName: string): string {
  return buildSettings.get('insightsPictureFolder') + encodeURIComponent(fileName);
}
