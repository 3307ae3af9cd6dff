import type { ComponentType } from 'react';

export interface VideoPlaceholderProps {
  onPlay: () => void;
  onError: () => void;
}

export interface ActivityVideoPlayerProps {
  videoAssetId?: string;
  videoAssetLocation?: string;
  /** The address of the picture that is shown before it plays. */
  frameMediaId?: string;
  contentType: string;
  videoName?: string;
  smallMode?: boolean;
  fullscreenMode?: boolean;
  /** Takes the place of the picture with its button. */
  Placeholder?: ComponentType<VideoPlaceholderProps>;
  onStart?: () => void;
}

/** Not drawn yet. */
export function ActivityVideoPlayer(_props: ActivityVideoPlayerProps) {
  return null;
}
