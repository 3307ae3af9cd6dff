// Not built yet: each component gets a file of its own, and this one goes.

import type { ReactNode } from 'react';

import type { MediaItem, MediaPlaylist } from '#programs/base';

// Films and sounds.

export interface MediaPlayback {
  assetId: string;
  /** In seconds, as the duration. */
  position: number;
  duration: number;
}

interface MediaWidgetProps {
  mediaAssetPlaylists: readonly MediaPlaylist[];
  startingIndex?: number;
  requestPauseHook?: boolean;
  requestStopHook?: boolean;
  requestPlayerAutoStart?: boolean;
  startInFullScreen?: boolean;
  /** "PROGRAM", "WORKOUT", "ProgramInformational": for analytics. */
  contentType: string;
  contentId: string;
  timerName?: string;
  testID?: string;
  /** The playback has begun, or goes on after a pause. */
  onPlay?: () => void;
  onPause?: () => void;
  /** About once a second. */
  onTime?: (playback: MediaPlayback) => void;
  /** The last one has been played to its end. */
  onComplete?: () => void;
  onError?: () => void;
}
/** Plays what a program or a workout has, one after the other. */
export const MediaWidget = (_props: MediaWidgetProps): ReactNode => null;
export const convertMediaListToPlaylist = (
  _mediaAssets: readonly MediaItem[],
): MediaPlaylist[] => [];

interface InformationalMediaProps {
  mediaAssets: readonly MediaItem[];
  sourcePageName: string;
  pauseAllMediaHook?: boolean;
  contentId: string;
}
export const InformationalMedia = (_props: InformationalMediaProps): ReactNode => null;
