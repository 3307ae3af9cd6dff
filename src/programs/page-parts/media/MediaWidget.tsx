import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { recordDuration } from '#platform/metrics';
import { monotonicNow, useNetworkStatus } from '#platform/utilities';
import { useWaitsForPage, type MediaPlaylist } from '#programs/base';
import { rivuzeSpacing } from '#ui/tokens';

import { ConnectivityCheckActivityIndicator } from '../guards/ConnectivityCheckActivityIndicator';
import { findMedia, type MediaList } from './findMedia';
import { MediaPlayer, type MediaPlayerProps } from './MediaPlayer';

interface MediaWidgetProps extends Omit<MediaPlayerProps, 'lists'> {
  mediaAssetPlaylists: readonly MediaPlaylist[];
  /** The name of the timer for finding the media. */
  timerName?: string;
  testID?: string;
}

/**
 * Plays the media of a program or a workout, from edge to edge of the page. If the playlists
 * change, it starts over, but not for equal ones.
 */
export function MediaWidget(props: MediaWidgetProps) {
  if (props.mediaAssetPlaylists.length === 0) return null;
  return <FoundMedia key={JSON.stringify(props.mediaAssetPlaylists)} {...props} />;
}

/** Gives a playlist with only its title and picture, until it can be played. */
const toUnplayable = ({ title, picture }: Pick<MediaList, 'title' | 'picture'>): MediaList => ({
  title,
  picture,
  clips: [],
  isSound: false,
});

function FoundMedia({ mediaAssetPlaylists, timerName, testID, ...props }: MediaWidgetProps) {
  const [load] = useState(() => async () => {
    const since = monotonicNow();
    const lists = await findMedia(mediaAssetPlaylists);
    if (timerName) recordDuration(timerName, monotonicNow() - since, 'LoadTime');
    return lists;
  });
  const media = useAsyncLoader(load);
  const hasFailed = media.status === 'error';
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const isToldByPage = useWaitsForPage(hasFailed, media.reload) && (isOffline || hasFailed);

  const isPlayable = media.status === 'success' && !isToldByPage;
  const known = media.value ?? mediaAssetPlaylists.map(({ title }) => ({ title }));
  return (
    <View testID={testID ?? 'media-carousel'} style={styles.widget}>
      {!isPlayable && !isToldByPage && (
        <ConnectivityCheckActivityIndicator
          size="Small"
          hasFailed={hasFailed}
          onTryAgain={media.reload}
        />
      )}
      {isPlayable ? (
        <MediaPlayer {...props} lists={media.value} />
      ) : (
        <MediaPlayer key="unplayable" {...props} lists={known.map(toUnplayable)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ widget: { gap: rivuzeSpacing.base } });
