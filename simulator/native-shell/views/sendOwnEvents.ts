import { changeView, simulatedPhone } from '#simulator/phone';

import { isRecord, toText } from '../engine/values';
import { callPhone } from '../modules/callPhone';
import type { Device } from '../modules/Device';
import type { Activity, Behaviour, Send } from './Behaviour';
import type { Screen, ShownView, ShownViews } from './createScreen';
import type { UiManager } from './createUiManager';
import { playFilm } from './playFilm';
import { addressOf, type ViewNode } from './ViewNode';

const appear = (eventNames: string[]): Behaviour => ({
  begin: (_view, send) => eventNames.forEach((name) => send(name)),
});

async function loadPicture(view: ViewNode, send: Send, { phone }: Device) {
  const uri = addressOf(view);
  if (uri === '') return;
  send('topLoadStart');
  try {
    const response = /^https?:/.test(uri) ? await phone.fetch(uri) : undefined;
    if (response && !response.ok) throw new Error(`The host answered ${response.status}.`);
    send('topLoad', { source: { uri, width: 100, height: 100 } });
  } catch (error) {
    send('topError', { error: String(error) });
  }
  send('topLoadEnd');
}

/** The camera is on while one of its views is shown. */
const camera: Behaviour = {
  begin({ tag }, _send, { phone }) {
    const viewId = String(tag);
    callPhone(phone, 'CameraViews.show', viewId);
    return { end: () => void callPhone(phone, 'CameraViews.hide', viewId) };
  },
};

const webPage: Behaviour = {
  shows: 'newSource',
  begin(view, send) {
    const source = isRecord(view.props.newSource) ? view.props.newSource : {};
    const page = { url: toText(source.uri) || 'about:blank', title: '', loading: false };
    const state = { ...page, canGoBack: false, canGoForward: false, lockIdentifier: 0 };
    send('topLoadingStart', { ...state, loading: true, navigationType: 'other' });
    send('topLoadingFinish', state);
  },
};

const BEHAVIOURS: Record<string, Behaviour> = {
  RNCSafeAreaProvider: {
    begin(_view, send, { window }) {
      const insets = simulatedPhone.safeArea.insets();
      send('topInsetsChange', {
        insets,
        verticalCornerAdaptedInsets: insets,
        horizontalCornerAdaptedInsets: insets,
        frame: { x: 0, y: 0, ...window },
      });
    },
  },
  RNSScreen: appear(['topWillAppear', 'topAppear']),
  RNSModalScreen: appear(['topWillAppear', 'topAppear']),
  ModalHostView: appear(['topShow']),
  RCTImageView: { shows: 'source', begin: (...args) => void loadPicture(...args) },
  RCTVideo: { shows: 'src', begin: playFilm },
  RecordingCamera: camera,
  NativeCameraComponent: camera,
  RNCWebView: webPage,
};

function hasBegun({ view }: ShownView, before: ShownView | undefined): boolean {
  const shows = BEHAVIOURS[view.kind]?.shows;
  if (!before) return false;
  return (
    shows === undefined ||
    JSON.stringify(before.view.props[shows]) === JSON.stringify(view.props[shows])
  );
}

/** Lets the views send the events that they send on a phone without a touch. */
export function sendOwnEvents(
  screen: Screen,
  dispatch: UiManager['dispatch'],
  device: Device,
): void {
  const { after } = device.timers;
  const places = new Map<number, string>();
  const activities = new Map<number, Activity>();
  let isLayoutDue = false;

  function tellLayout() {
    isLayoutDue = false;
    for (const tag of screen.tags()) {
      const shown = screen.find(tag);
      const frame = screen.frameOf(tag);
      if (!shown?.view.props.onLayout || !frame) continue;

      const origin = shown.parent && screen.frameOf(shown.parent.tag);
      const x = frame.left - (origin?.left ?? 0);
      const y = frame.top - (origin?.top ?? 0);
      const layout = { x, y, width: frame.width, height: frame.height };
      const place = JSON.stringify(layout);
      if (places.get(tag) === place) continue;
      places.set(tag, place);
      dispatch(shown.view, 'topLayout', { layout });
    }
  }

  function end(tag: number) {
    activities.get(tag)?.end();
    activities.delete(tag);
  }

  function followViews(shown: ShownViews, before: ShownViews) {
    for (const tag of activities.keys()) if (!shown.has(tag)) end(tag);
    for (const [tag, now] of shown) {
      const behaviour = BEHAVIOURS[now.view.kind];
      if (!behaviour) continue;
      if (hasBegun(now, before.get(tag))) {
        activities.get(tag)?.follow?.(now.view);
        continue;
      }
      const send: Send = (eventName, payload = {}) =>
        void after(0, () => {
          const latest = screen.find(tag);
          if (latest) dispatch(latest.view, eventName, payload);
        });
      end(tag);
      const activity = behaviour.begin(now.view, send, device);
      if (activity) activities.set(tag, activity);
    }
  }

  screen.onChange((shown, before) => {
    if (!isLayoutDue) after(0, tellLayout);
    isLayoutDue = true;
    changeView(() => followViews(shown, before));
  });
}
