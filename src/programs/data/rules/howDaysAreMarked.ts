import type { CollectionType } from '#platform/catalog';
import { getString, type AdherenceDay, type MediaPlaylist } from '#programs/base';

/** How much of a film or a sound has to be played to mark a day, in percent. */
export const MEDIA_ADHERENCE_LIMIT = 90;

const MEDIA_TEXTS = {
  Audio: 'ridez_adherence_audio_action_text',
  Video: 'ridez_adherence_video_action_text',
  Picture: 'ridez_adherence_automated_action_text',
} as const;

/** Describes how a day of the program gets marked. */
export function getAdherenceActionText(
  collectionType: CollectionType,
  mediaType: MediaPlaylist['assets'][number]['type'] = 'Picture',
  automatedOnly = false,
): string {
  switch (collectionType) {
    case 'AUTO':
      return getString('ridez_adherence_automated_action_text');
    case 'MEDIA':
      return getString(MEDIA_TEXTS[automatedOnly ? 'Picture' : mediaType]);
    default:
      return getString('ridez_adherence_manual_action_text');
  }
}

/** The position and the length of a film or a sound, both in the same unit. */
interface Playback {
  assetId: string;
  position: number;
  duration: number;
}

/**
 * Whether a playback marks the day as done: it has to be the last of its list, and played nearly to
 * its end.
 */
export function shouldAdhereToMediaBasedProgram(
  { assetId, position, duration }: Playback,
  day: AdherenceDay | undefined,
  collectionType: CollectionType,
  dailyMediaAssets: readonly MediaPlaylist[] = [],
  segmentMediaAssets: readonly MediaPlaylist[] = [],
): boolean {
  if (collectionType !== 'MEDIA' || !day || day.outcome.outcomeState === 'ADHERED') {
    return false;
  }
  const isLast = [...dailyMediaAssets, ...segmentMediaAssets].some(
    ({ assets }) => assets.at(-1)?.id === assetId,
  );
  // A length of 0 means that it isn't known yet.
  return isLast && duration > 0 && (100 * position) / duration >= MEDIA_ADHERENCE_LIMIT;
}
