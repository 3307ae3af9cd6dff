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
  /** Where the guide video lies. Each component plays one of them, once. */
  videoUri: string;
  /** For the log. */
  title: string;
  audioControl: AudioControl;
  /** The exercise's index in its group. */
  videoNumber: number;
  /** Of the video, when the person is filmed from then on. */
  startRecordingSecs: number;
  countdownOrRepsTitle?: Countdown;
  /** The person has begun this exercise before: there is a count before the video plays. */
  restartedAfterInterruption: boolean;
  /** Where the big countdowns begin. */
  bigCountdownValue: number;
  /** Of each exercise, empty where there is none. */
  lastFrameImages?: readonly string[];
  /** All is filmed: the video stands still. */
  showLastFrameImage: boolean;
  onProgress: (seconds: number) => void;
  onEnd: () => void;
  /** It can't be played, neither from the phone nor from its address. */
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
      // It ends when the film begins, also where the video leaves less time.
      const first = Math.floor(secondsLeft);
      if (first > 0) bigCountdown.start(first);
    }
    if (countdownOrRepsTitle) setTimeBasedText(countdownText(countdownOrRepsTitle, seconds * 1000));
    // It's loaded after the video, and seen only at its end.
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

/** On the phone, or else at its address. Unlike a film, it's not worth ending all other loading. */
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

/** Beside each change of the network, what the player did at that time. */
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
    // The video may be as bright as the number.
    textShadowColor: rivuzeColorsV2.coreDark,
    textShadowRadius: rivuzeSpacing.base,
  },
});
