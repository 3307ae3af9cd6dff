import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativePicture } from '#native/picture';
import { getNetworkStatus, Network, type NetworkStatus, withoutQuery } from '#platform/utilities';
import { spinnerAnimation as Spinner } from '#ui/icons';
import { ScrimDark } from '#ui/phone-level';
import { inCapitals } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { log } from '../../base/log';
import { braskVideoManager } from '../../services/catalog';
import { braskLocalization } from '../../strings';
import type { AudioControl } from '../audio';
import { BraskShellVideoPlayer } from './BraskShellVideoPlayer';
import { type Countdown, countdownText } from './countdownText';
import { useBigCountdown } from './useBigCountdown';

interface BraskPreviewProps {
  /** The path or address of the guide video. Each component plays one of them, once. */
  videoUri: string;
  /** The video's name in the log. */
  title: string;
  audioControl: AudioControl;
  /** The exercise's index in its group. */
  videoNumber: number;
  /** The second of the video from which the person is filmed. */
  startRecordingSecs: number;
  countdownOrRepsTitle?: Countdown;
  /**
   * The person has started this exercise before, so there is a countdown before the video plays.
   */
  restartedAfterInterruption: boolean;
  /** The number with which the big countdowns begin. */
  bigCountdownValue: number;
  /** The last picture of each exercise's video. Empty if there is none. */
  lastFrameImages?: readonly string[];
  /** All is filmed, so the video stands still. */
  showLastFrameImage: boolean;
  onProgress: (seconds: number) => void;
  onEnd: () => void;
  /** Called when the video can't be played, neither from the phone nor from its address. */
  onError: () => void;
}

/** Plays the guide video of one exercise, and counts over it. */
export function BraskPreviewComponent({
  videoUri,
  title,
  audioControl,
  videoNumber,
  startRecordingSecs,
  countdownOrRepsTitle,
  restartedAfterInterruption,
  bigCountdownValue,
  lastFrameImages,
  showLastFrameImage,
  onProgress,
  onEnd,
  onError,
}: BraskPreviewProps) {
  // A film that arrives on the phone later doesn't replace the one that plays.
  const [source, setSource] = useState(() => ({ uri: braskVideoManager.getUri(videoUri) }));
  const [playback, setPlayback] = useState<'Unknown' | 'Playing' | 'Finished'>('Unknown');
  const [isBuffering, setIsBuffering] = useState(false);
  const [isVideoPaused, setIsVideoPaused] = useState(restartedAfterInterruption);
  const [timeBasedText, setTimeBasedText] = useState('');
  const [lastFrameImage, setLastFrameImage] = useState<string>();
  const bigCountdown = useBigCountdown(audioControl);
  const hasCounted = useRef(false);
  useNetworkLog(`AssessmentVideo playback state is ${playback}`);

  function show() {
    log.info('BraskPreviewComponent: Video ready for display');
    setPlayback('Playing');
    if (isVideoPaused) bigCountdown.start(bigCountdownValue, () => setIsVideoPaused(false));
  }

  function follow(seconds: number) {
    const secondsLeft = startRecordingSecs - seconds;
    if (!hasCounted.current && startRecordingSecs > 0 && secondsLeft < bigCountdownValue + 1) {
      hasCounted.current = true;
      // The countdown ends when the film begins, even if the video leaves less time.
      const first = Math.floor(secondsLeft);
      if (first > 0) bigCountdown.start(first);
    }
    if (countdownOrRepsTitle) setTimeBasedText(countdownText(countdownOrRepsTitle, seconds * 1000));
    // The picture is loaded after the video, as it's only seen at the end.
    if (seconds > 2) setLastFrameImage(findPicture(lastFrameImages?.[videoNumber]));
    onProgress(seconds);
  }

  function end() {
    log.info(`BraskPreviewComponent: Video ended (title: "${title}")`);
    setPlayback('Finished');
    bigCountdown.stop();
    setTimeBasedText('');
    onEnd();
  }

  function replaceOrFail() {
    const isStoredFile = source.uri !== videoUri;
    if (isStoredFile && playback === 'Unknown') setSource({ uri: videoUri });
    else onError();
  }

  function noteBuffering(next: boolean) {
    setIsBuffering(next);
    if (next) void logBuffering(source.uri);
  }

  const isWaiting = playback === 'Unknown' || (playback === 'Playing' && isBuffering);

  return (
    <View style={[StyleSheet.absoluteFill, styles.background]}>
      {lastFrameImage && <NativePicture uri={lastFrameImage} style={StyleSheet.absoluteFill} />}
      <BraskShellVideoPlayer
        source={source}
        resizeMode="cover"
        allowsExternalPlayback={false}
        paused={isVideoPaused || showLastFrameImage}
        metricName="AssessmentVideo"
        indexForMetric={videoNumber}
        style={StyleSheet.absoluteFill}
        onReadyForDisplay={show}
        onBuffer={(state) => noteBuffering(state.isBuffering)}
        onProgress={({ currentTime }) => follow(currentTime)}
        onEnd={end}
        onError={replaceOrFail}
      />
      {isVideoPaused && (
        <View style={StyleSheet.absoluteFill}>
          <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
        </View>
      )}
      {isWaiting && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <Spinner width={SPINNER_SIZE} color={rivuzeColorsV2.coreWhite} />
        </View>
      )}
      {timeBasedText !== '' && (
        <View style={styles.counter}>
          <RivuzeText style={styles.count}>{timeBasedText}</RivuzeText>
        </View>
      )}
      {bigCountdown.number !== undefined && (
        <LiveRegion
          style={[styles.bigCountdown, styles.middle]}
          pointerEvents="none"
          aria-live="assertive"
        >
          {isVideoPaused && (
            <RivuzeText style={styles.resuming}>
              {inCapitals(braskLocalization.getString('resuming'))}
            </RivuzeText>
          )}
          <RivuzeText
            allowFontScaling={false}
            testID="bigCountdownViewValue"
            style={styles.bigNumber}
          >
            {bigCountdown.number}
          </RivuzeText>
        </LiveRegion>
      )}
    </View>
  );
}

/**
 * Finds the picture on the phone, or else at its address. Unlike a film, it isn't worth stopping
 * other downloads.
 */
function findPicture(address: string | undefined): string | undefined {
  if (!address) return undefined;
  const path = braskVideoManager.getUriWithoutAbort(address);
  return path ? `file://${encodeURI(path)}` : address;
}

async function logBuffering(uri: string): Promise<void> {
  const network = await getNetworkStatus().catch(() => 'unknown');
  const details = JSON.stringify({ source: withoutQuery(uri), network });
  log.debug(`BraskPreviewComponent: video is buffering: ${details}`);
}

/** Logs each change of the network, with the player's state at that time. */
function useNetworkLog(playback: string) {
  const logStatus = useEffectEvent((status: NetworkStatus) =>
    log.debug(`networkStateLogger: new network state ${JSON.stringify(status)}. ${playback}`),
  );
  useEffect(() => {
    const listener = (status: NetworkStatus) => logStatus(status);
    Network.subscribe(listener);
    return () => Network.unsubscribe(listener);
  }, []);
}

const SPINNER_SIZE = 50;
const BIG_COUNTDOWN_MARGIN = 85;

const styles = StyleSheet.create({
  background: { backgroundColor: rivuzeColorsV2.coreDark },
  middle: { alignItems: 'center', justifyContent: 'center' },
  counter: {
    position: 'absolute',
    bottom: rivuzeSpacing.large,
    left: rivuzeSpacing.medium,
    minWidth: 96,
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    alignItems: 'center',
    borderRadius: rivuzeSpacing.xxl,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  count: { ...rivuzeFontsV2.numberHero, color: rivuzeColorsV2.coreWhite },
  bigCountdown: {
    position: 'absolute',
    top: BIG_COUNTDOWN_MARGIN,
    bottom: BIG_COUNTDOWN_MARGIN,
    width: '100%',
  },
  resuming: { ...rivuzeFontsV2.capsExtraLarge, color: rivuzeColorsV2.coreWhite },
  bigNumber: {
    fontFamily: fontsV2.orlen.bold,
    fontSize: 300,
    color: rivuzeColorsV2.coreWhite,
    // The video may be as bright as the number, so it needs a dark shadow. Without an offset, iOS
    // draws none.
    textShadowColor: rivuzeColorsV2.coreDark,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: rivuzeSpacing.base,
  },
});
