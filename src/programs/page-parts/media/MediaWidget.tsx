import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { recordDuration } from '#platform/metrics';
import { monotonicNow } from '#platform/utilities';
import type { MediaPlaylist } from '#programs/base';
import { rivuzeSpacing } from '#ui/tokens';

import { ConnectivityCheckActivityIndicator } from '../guards/ConnectivityCheckActivityIndicator';
import { findMedia, toListWithoutMedia } from './findMedia';
import { MediaPlayer, type MediaPlayerProps } from './MediaPlayer';

interface MediaWidgetProps extends Omit<MediaPlayerProps, 'lists'> {
  mediaAssetPlaylists: readonly MediaPlaylist[];
  /** Under which the time until they are found is recorded. */
  timerName?: string;
  testID?: string;
}

/**
 * Plays what a program or a workout has, from edge to edge of the page. Other playlists start it
 * anew; equal ones don't.
 */
export function MediaWidget(props: MediaWidgetProps) {
  if (props.mediaAssetPlaylists.length === 0) return null;
  return <FoundMedia key={JSON.stringify(props.mediaAssetPlaylists)} {...props} />;
}

function FoundMedia({ mediaAssetPlaylists, timerName, testID, ...props }: MediaWidgetProps) {
  const [load] = useState(() => async () => {
    const since = monotonicNow();
    const lists = await findMedia(mediaAssetPlaylists);
    if (timerName) recordDuration(timerName, monotonicNow() - since, 'LoadTime');
    return lists;
  });
  const media = useAsyncLoader(load);

  return (
    <View testID={testID ?? 'media-carousel'} style={styles.widget}>
      {media.status === 'success' ? (
        <MediaPlayer {...props} lists={media.value} />
      ) : (
        <ConnectivityCheckActivityIndicator
          size="Small"
          hasFailed={media.status === 'error'}
          onTryAgain={media.reload}
        >
          <MediaPlayer {...props} lists={mediaAssetPlaylists.map(toListWithoutMedia)} />
        </ConnectivityCheckActivityIndicator>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ widget: { gap: rivuzeSpacing.base } });
