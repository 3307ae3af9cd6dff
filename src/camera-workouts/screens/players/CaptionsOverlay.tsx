import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BehaviorSubject } from 'rxjs';

import { type Caption, remoteConfig, useApisContext } from '#camera-workouts/base';
import type { RHostedAsset } from '#camera-workouts/slice';
import { ZIndices } from '#camera-workouts/views';
import { useBehaviorSubject } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface CaptionsOverlayProps {
  /** The file with the captions. */
  asset: RHostedAsset;
  /** The position of the video. */
  seconds: BehaviorSubject<number>;
}

/** Shows the caption for the present position. */
export function CaptionsOverlay({ asset, seconds }: CaptionsOverlayProps) {
  const { captionsParser } = useApisContext();
  const [position] = useBehaviorSubject(seconds);
  const captions = useCaptions(asset);
  const text = captionsParser.findSubtitlesForTimestamp(position, captions);
  if (!text) return null;

  const fontSize = remoteConfig.current.SUBTITLES_FONT_SIZE;
  return (
    <View style={styles.line} pointerEvents="none">
      <View style={styles.backdrop}>
        <RivuzeText style={[styles.text, { fontSize, lineHeight: fontSize * 1.4 }]}>
          {text}
        </RivuzeText>
      </View>
    </View>
  );
}

const NO_CAPTIONS: readonly Caption[] = [];

function useCaptions({ assetId, localUri, hostedUri }: RHostedAsset): readonly Caption[] {
  const { captionsParser } = useApisContext();
  const [parsed, setParsed] = useState<{ assetId: string; captions: readonly Caption[] }>();
  const uri = localUri ?? hostedUri;

  useEffect(() => {
    if (!uri) return undefined;
    let isWanted = true;
    void captionsParser.fetchAndParseCaptions(uri, assetId).then((captions) => {
      if (isWanted) setParsed({ assetId, captions });
    });
    return () => {
      isWanted = false;
    };
  }, [captionsParser, uri, assetId]);

  return parsed?.assetId === assetId ? parsed.captions : NO_CAPTIONS;
}

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    right: rivuzeSpacing.xxl,
    bottom: rivuzeSpacing.medium,
    left: rivuzeSpacing.xxl,
    zIndex: ZIndices.VideoOverlay,
    alignItems: 'center',
  },
  backdrop: {
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.tiny,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreDark,
    opacity: 0.85,
  },
  text: { color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
