/*
 * Tries out the native views directly: video, pictures, web view, pickers, slider, pull to
 * refresh, keep-awake and orientation. Each section is its own component with its own state, so
 * frequent events such as video progress render only that section again. Most sections write what
 * the native side reports into the note under their title, which makes the events visible without
 * a log. Commands such as seek and goBack go the other way, through refs.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { DeviceOrientationManager, isIOS } from '#native';
import { NativeDateTimePicker } from '#native/date-time';
import { useKeepAwake } from '#native/keep-awake';
import { NativePicker } from '#native/picker';
import { NativePicture } from '#native/picture';
import { NativeRefreshControl } from '#native/refresh-control';
import { NativeSlider } from '#native/slider';
import { NativeVideo, type NativeVideoHandle } from '#native/video';
import { NativeWebView, type NativeWebViewHandle } from '#native/web-view';
import { mediaAddresses } from '#simulator/cloud';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { Row, Section } from '../parts';

/**
 * Built once at module level, so the video gets the same source object on every render, although
 * each progress event causes one.
 */
const CLIP = {
  uri: mediaAddresses.clip('sunrise'),
  captionsUri: mediaAddresses.captions('sunrise'),
};
/**
 * Each name is the key, the label and the picture to ask for, so a name may appear only once.
 */
const PICTURES = ['walk', 'sleep', 'activity', 'food', 'mind', 'body', 'slow', 'missing', 'broken'];
/**
 * Compared with the origin of a URL, which has no path and no closing slash; adding either here
 * would make the comparison fail for every page.
 */
const SITE = 'https://pages.simulated.test';
/**
 * For 149 this gives the label "149 lb" with the value 149. The list must contain the starting
 * weight of Choices, 150.
 */
const WEIGHTS = [149, 150, 151].map((value) => ({ label: `${value} lb`, value }));

export default function NativeViews() {
  return (
    <>
      <Video />
      <Section title="Pictures from an address">
        <Row>
          {PICTURES.map((name) => (
            <Picture key={name} name={name} />
          ))}
        </Row>
      </Section>
      <WebView />
      <Choices />
      <Refresh />
      <Screen />
    </>
  );
}

function Action({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable role="button" style={styles.action} onPress={onPress}>
      <RivuzeText style={styles.actionText}>{title}</RivuzeText>
    </Pressable>
  );
}

/**
 * The events all write to one note, so the latest one wins. A buffering event is written only when
 * buffering begins; when it is over, the next progress event replaces the text.
 */
function Video() {
  // Null until the video is mounted, hence the optional call when seeking.
  const video = useRef<NativeVideoHandle>(null);
  const [paused, setPaused] = useState(true);
  // Progress is rounded down, so 12.7 shows as "At 12 seconds". An error without a text of its own
  // shows as "Failed".
  const [note, setNote] = useState('Loading');

  return (
    <Section title="Video" note={note}>
      <NativeVideo
        ref={video}
        source={CLIP}
        showCaptions
        paused={paused}
        style={styles.video}
        onLoad={({ duration }) => setNote(`${duration} seconds long`)}
        onProgress={({ currentTime }) => setNote(`At ${Math.floor(currentTime)} seconds`)}
        onBuffer={({ isBuffering }) => isBuffering && setNote('Buffering')}
        onEnd={() => setNote('Ended')}
        onError={({ error }) => setNote(error.errorString ?? 'Failed')}
      />
      <Row>
        <Action title={paused ? 'Play' : 'Pause'} onPress={() => setPaused(!paused)} />
        <Action title="From the start" onPress={() => video.current?.seek(0)} />
      </Row>
    </Section>
  );
}

/**
 * Keeps its own failure flag, so one broken picture marks only its own caption. The flag is never
 * reset, which suits a name that stays the same for the life of its key. The 4 to 3 ratio in the
 * address matches the one in the style.
 */
function Picture({ name }: { name: string }) {
  const [hasFailed, setHasFailed] = useState(false);

  return (
    <View style={styles.third}>
      <NativePicture
        uri={mediaAddresses.picture(name, 4 / 3)}
        kind="vector"
        accessibilityLabel={name}
        style={styles.picture}
        onError={() => setHasFailed(true)}
      />
      <RivuzeText style={rivuzeFontsV2.tiny}>{hasFailed ? `${name}: failed` : name}</RivuzeText>
    </View>
  );
}

/**
 * The check in mayLoad wants the very same origin, so another scheme, host or port is turned down
 * while any path on the site passes. The note follows the current address, or the description of
 * an error.
 */
function WebView() {
  const view = useRef<NativeWebViewHandle>(null);
  const [note, setNote] = useState('Loading');

  return (
    <Section title="Web view" note={note}>
      <View style={styles.window}>
        <NativeWebView
          ref={view}
          source={{ uri: SITE }}
          mayLoad={(url) => new URL(url).origin === SITE}
          onNavigationStateChange={({ url }) => setNote(url)}
          onError={({ description }) => setNote(description)}
        />
      </View>
      <Row>
        <Action title="Page before" onPress={() => view.current?.goBack()} />
      </Row>
    </Section>
  );
}

function Choices() {
  const [weight, setWeight] = useState(150);
  // Set on onSlidingComplete, so the percentage in the note changes when the slide ends and not
  // during it.
  const [volume, setVolume] = useState(40);
  const [date, setDate] = useState('1990-04-12');
  // Matters only away from iOS, where the date picker is mounted on request. On iOS the picker is
  // always there and the button that sets this flag is not shown.
  const [isAsking, setIsAsking] = useState(false);

  // Stores the date and closes the picker in one go. A dismissal only closes it, so the earlier
  // date stays.
  function pick(picked: string) {
    setDate(picked);
    setIsAsking(false);
  }

  return (
    <Section title="Choices" note={`${weight} lb, ${volume} %, ${date}`}>
      <NativePicker
        accessibilityLabel="Weight"
        items={WEIGHTS}
        selectedValue={weight}
        onValueChange={setWeight}
      />
      <NativeSlider
        accessibilityLabel="Volume"
        minimumValue={0}
        maximumValue={100}
        step={1}
        value={volume}
        color={rivuzeColorsV2.brand600}
        onSlidingComplete={setVolume}
      />
      {(isAsking || isIOS()) && (
        <NativeDateTimePicker
          mode="date"
          value={date}
          maximum="2025-06-13"
          onPick={pick}
          onDismiss={() => setIsAsking(false)}
        />
      )}
      {!isIOS() && (
        <Row>
          <Action title="Choose a date" onPress={() => setIsAsking(true)} />
        </Row>
      )}
    </Section>
  );
}

/**
 * Counts requests and answers, and the control spins while more were asked than answered. One pull
 * makes asked 1 against answered 0; after 1.5 seconds answered is 1 too and the spinning stops.
 */
function Refresh() {
  const [asked, setAsked] = useState(0);
  const [answered, setAnswered] = useState(0);

  function refresh() {
    setAsked(asked + 1);
    // Uses the asked value of the render in which the pull happened, so it records the number of
    // its own request. If a second one were under way, asked would be 2, and the answer to the
    // first would leave the control spinning.
    setTimeout(() => setAnswered(asked + 1), 1500);
  }

  return (
    <Section title="Refresh control" note={`Refreshes: ${answered}`}>
      <ScrollView
        style={styles.window}
        refreshControl={<NativeRefreshControl refreshing={asked > answered} onRefresh={refresh} />}
      >
        <RivuzeText selectable={false} style={styles.long}>
          Pull down
        </RivuzeText>
      </ScrollView>
    </Section>
  );
}

function Screen() {
  const [isAwake, setIsAwake] = useState(false);
  // Called on every render with the flag as its argument, because a hook may not be called
  // conditionally.
  useKeepAwake(isAwake);

  return (
    <Section title="Screen">
      <Row>
        <Action
          title={isAwake ? 'Let it sleep' : 'Keep awake'}
          onPress={() => setIsAwake(!isAwake)}
        />
        <Action
          title="Landscape"
          onPress={() => DeviceOrientationManager.lockOrientation('landscapeRight')}
        />
        <Action
          title="Portrait"
          onPress={() => DeviceOrientationManager.lockOrientation('portrait')}
        />
      </Row>
    </Section>
  );
}

/**
 * The long text is 400 high in a window of 240, so the refresh example has something to scroll.
 * Three thirds take 90% of a row, which leaves room for gaps, and flexGrow shares out the rest.
 */
const styles = StyleSheet.create({
  action: {
    justifyContent: 'center',
    height: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core100,
  },
  actionText: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.brand650 },
  video: {
    aspectRatio: 16 / 9,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  third: { flexBasis: '30%', flexGrow: 1 },
  picture: {
    aspectRatio: 4 / 3,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.core100,
  },
  window: {
    height: 240,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core400,
    borderRadius: cornerRadius,
  },
  long: { height: 400, paddingTop: rivuzeSpacing.huge, textAlign: 'center' },
});
