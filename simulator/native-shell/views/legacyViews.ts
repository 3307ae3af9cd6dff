const VIDEO_PROPS = [
  'src',
  'resizeMode',
  'repeat',
  'paused',
  'muted',
  'controls',
  'volume',
  'rate',
  'playInBackground',
  'playWhenInactive',
  'showNotificationControls',
  'ignoreSilentSwitch',
  'mixWithOthers',
  'disableFocus',
  'progressUpdateInterval',
  'selectedTextTrack',
  'selectedAudioTrack',
  'viewType',
  'shutterColor',
  'preventsDisplaySleepDuringVideoPlayback',
];

const VIDEO_EVENTS = [
  'VideoLoad',
  'VideoLoadStart',
  'VideoBuffer',
  'VideoError',
  'VideoProgress',
  'VideoSeek',
  'VideoEnd',
  'ReadyForDisplay',
  'PlaybackRateChange',
  'AudioFocusChanged',
  'VideoAudioBecomingNoisy',
  'VideoPlaybackStateChanged',
];

const CONVERSATION_PROPS = ['showEmojis', 'accountForLivePageToggle'];

const describe = (props: string[], events: string[]) => ({
  NativeProps: Object.fromEntries(props.map((name) => [name, 'unknown'])),
  directEventTypes: Object.fromEntries(
    events.map((name) => [`top${name}`, { registrationName: `on${name}` }]),
  ),
  bubblingEventTypes: {},
  Commands: {},
});

/** Views of the old style have no interface in JavaScript: the native side describes them. */
export const LEGACY_VIEWS: Record<string, object> = {
  RCTVideo: describe(VIDEO_PROPS, VIDEO_EVENTS),
  WidgetView: describe([], []),
  // These are the application's own views, each under its names on the two systems.
  RecordingCamera: describe([], []),
  NativeCameraComponent: describe([], []),
  LiveSentimentViewManager: describe(CONVERSATION_PROPS, []),
  LiveSentimentView: describe(CONVERSATION_PROPS, []),
  RemindersView: describe([], []),
};
