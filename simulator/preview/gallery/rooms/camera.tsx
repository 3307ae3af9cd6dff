/*
 * Runs a body scan turn in the gallery and offers a full-screen video beside it. The scan first
 * opens a directory, and only then mounts the camera view. Search goes to the view as a command,
 * while Turn changes its phase prop. Each frame that comes back plays the next voice prompt, or
 * stops the turn when the prompts have run out, and everything the view reports is added to a line
 * of text.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { SoundPlayer, type TwirlPhase, VideoPlayer } from '#native';
import { listFiles, openDirectory } from '#native/files';
import { NativePicture } from '#native/picture';
import { TwirlView, type TwirlViewHandle } from '#native/twirl-view';
import { mediaAddresses } from '#simulator/cloud';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { Example, Row, Section } from '../parts';

/**
 * The body scan's voice prompts after each side. The person before the camera turns when they hear
 * one.
 */
const PROMPTS = ['vbc_turn_right', 'vbc_turn_backwards', 'vbc_turn_right_again'];

export default function Camera() {
  return (
    <>
      <BodyScan />
      <Section title="Full-screen video">
        <Row>
          <RivuzeSecondaryButton
            size="small"
            title="Play"
            onPress={() => void VideoPlayer.showFullscreenVideo(mediaAddresses.clip('sunrise'))}
          />
        </Row>
      </Section>
    </>
  );
}

function BodyScan() {
  // Empty until the view is mounted, so commands go through an optional call and do nothing before
  // that.
  const view = useRef<TwirlViewHandle>(null);
  const [directory, setDirectory] = useState<string>();
  const [phase, setPhase] = useState<TwirlPhase>('preTwirl');
  const [news, setNews] = useState<string[]>([]);
  const [frames, setFrames] = useState<string[]>([]);
  const [stored, setStored] = useState(0);

  // An effect may return only a cleanup function, so void discards the promise.
  useEffect(() => void openDirectory('gallery').then(setDirectory), []);
  // Appends through an updater, so several reports before the next render are all kept.
  const hear = (text: string) => setNews((all) => [...all, text]);

  // Without a name there is no side left to turn to, and the turn is stopped.
  async function say(name: string | undefined) {
    if (name) await SoundPlayer.playSound(name);
    else view.current?.dispatch('stopTwirl');
  }

  return (
    <Section title="TwirlView" note="The panel's “Camera” says who stands before it, and how.">
      <Example fullWidth>
        {directory !== undefined && (
          <TwirlView
            ref={view}
            style={styles.view}
            directory={directory}
            phase={phase}
            onFeedback={hear}
            onExposureAdjustment={() => hear('exposure')}
            onFrame={({ orientation, uri }) => {
              hear(orientation);
              // The length is still the count before this frame. Frames one to three play prompts
              // 0 to 2; the fourth finds no prompt and ends the turn.
              void say(PROMPTS[frames.length]);
              setFrames([...frames, uri]);
            }}
            onTurnEnd={() => hear('end of the turn')}
            onVideo={({ type }) => {
              hear(`film "${type}"`);
              // Counts the directory again after each film, as the total shown is not kept up to
              // date otherwise.
              void listFiles(directory).then((files) => setStored(files.length));
            }}
            onError={({ code }) => hear(code)}
          />
        )}
      </Example>
      <Row>
        <RivuzeSecondaryButton
          size="small"
          title="Search"
          onPress={() => view.current?.dispatch('startFullBodyDetection')}
        />
        <RivuzeSecondaryButton size="small" title="Turn" onPress={() => setPhase('twirl')} />
      </Row>
      <RivuzeText>{`${news.join(', ')}. ${stored} files.`}</RivuzeText>
      <Row>
        {frames.map((uri) => (
          <NativePicture key={uri} uri={uri} style={styles.frame} />
        ))}
      </Row>
    </Section>
  );
}

const styles = StyleSheet.create({
  view: { alignSelf: 'center', width: 240, height: 426 },
  frame: { width: 72, height: 128 },
});
