import { StyleSheet } from 'react-native';

import { getString, type MediaItem } from '#programs/base';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

const TEXTS = { Audio: 'ridez_listen_audio', Video: 'ridez_watch_video' } as const;

interface MediaMetadataTextProps {
  mediaAsset?: Pick<MediaItem, 'assets'>;
}

/** Says whether a program's day is for listening or for watching. */
export function MediaMetadataText({ mediaAsset }: MediaMetadataTextProps) {
  const type = mediaAsset?.assets[0]?.type;
  if (!type || type === 'Picture') return null;
  return (
    <RivuzeText testID="media-metadata" style={styles.text}>
      {getString(TEXTS[type])}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  text: {
    ...rivuzeFontsV2.base,
    fontFamily: fontsV2.orlen.italic,
    color: rivuzeColorsV2.secondaryText,
  },
});
