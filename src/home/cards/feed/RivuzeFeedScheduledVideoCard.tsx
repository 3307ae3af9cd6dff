import { useRef } from 'react';

import { RivuzeJWMediaPlayer, type MediaPlayerHandle, type PlaylistItem } from '#ui/media-player';

import { RivuzeFeedSinglePromoCard } from './RivuzeFeedSinglePromoCard';
import { openPageOf, toPromoProps, usableRatio, type ScheduledCardProps } from './scheduled';

const CONTENT_TYPE = 'HomePageVideo';
const TEST_ID = 'HomePageVideoTest';

interface RivuzeFeedScheduledVideoCardProps extends ScheduledCardProps {
  videoPlayList?: readonly PlaylistItem[];
  /** The video's width divided by its height. */
  videoAspectRatio?: number;
}

/**
 * A video from the server. Pressing it controls the player, so the overflow button opens the page.
 */
export function RivuzeFeedScheduledVideoCard(props: RivuzeFeedScheduledVideoCardProps) {
  const { videoPlayList = [], videoAspectRatio } = props;
  const player = useRef<MediaPlayerHandle>(null);

  return (
    <RivuzeFeedSinglePromoCard
      {...toPromoProps(props)}
      hideFooterOverflow={false}
      onOverFlowPress={() => openPageOf(props)}
    >
      {videoPlayList.length > 0 && (
        <RivuzeJWMediaPlayer
          ref={player}
          playlist={videoPlayList}
          contentType={CONTENT_TYPE}
          testID={TEST_ID}
          style={{ width: '100%', aspectRatio: usableRatio(videoAspectRatio) }}
          // In the feed, the video starts only by its own button.
          onBeforePlay={() => player.current?.pause()}
        />
      )}
    </RivuzeFeedSinglePromoCard>
  );
}
