import type { MediaItem } from '#programs/base';

import { RenderErrorWrapper } from '../guards/RenderErrorWrapper';
import { MediaWidget } from './MediaWidget';

interface InformationalMediaProps {
  mediaAssets?: readonly MediaItem[];
  sourcePageName: string;
  pauseAllMediaHook?: boolean;
  contentId: string;
}

/** Plays films and sounds that explain a program. */
export function InformationalMedia(props: InformationalMediaProps) {
  const { mediaAssets = [], sourcePageName, pauseAllMediaHook, contentId } = props;
  return (
    <RenderErrorWrapper errorSource={`${sourcePageName}InformationalMediaCarousel`} size="Small">
      <MediaWidget
        mediaAssetPlaylists={mediaAssets.map(({ assets, metadata }) => ({
          title: metadata?.title ?? '',
          assets,
        }))}
        requestPauseHook={pauseAllMediaHook}
        timerName={`${sourcePageName}InfoMediaLoad`}
        contentType="ProgramInformational"
        contentId={contentId}
      />
    </RenderErrorWrapper>
  );
}
