import type { CreateHealthSessionRequest } from '#programs/health-sessions';
import type { AudioMode, PlaylistItem } from '#ui/media-player';

/** A piece of sleep content, and what its page needs to play it. */
export interface SleepSingle {
  contentId: string;
  contentType: string;
  playlist: readonly PlaylistItem[];
  audioMode: AudioMode;
  isCastingEnabled: boolean;
  /** The kind of content, such as "Sounds". */
  singlesType: string;
  heroImageUrl?: string;
  badgeCount?: number;
  /** The type of page and the request with which the piece is recorded as played. */
  detailPageType: string;
  createHealthSessionRequest: CreateHealthSessionRequest;
}
