import { simulatedPhone } from '#simulator/phone';

import { isRecord, toText } from '../engine/values';
import type { Device } from '../modules/Device';
import type { Screen, ShownView } from './createScreen';
import type { UiManager } from './createUiManager';
import type { ViewNode } from './ViewNode';

type Send = (eventName: string, payload?: object) => void;

/** What a view tells by itself, once it is there or has been given something else to show. */
interface Behaviour {
  /** The prop whose change starts it anew. */
  shows?: string;
  begin(view: ViewNode, send: Send, device: Device): void | Promise<void>;
}

const appear = (eventNames: string[]): Behaviour => ({
  begin: (_view, send) => eventNames.forEach((name) => send(name)),
});

function addressOf({ props }: ViewNode): string {
  const source: unknown = Array.isArray(props.source)
    ? props.source[0]
    : (props.source ?? props.src);
  return isRecord(source) ? toText(source.uri) : '';
}

const picture: Behaviour = {
  shows: 'source',
  async begin(view, send, { phone }) {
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
  },
};

const film: Behaviour = {
  shows: 'src',
  begin(_view, send) {
    send('topVideoLoadStart', {});
    const naturalSize = { width: 1920, height: 1080, orientation: 'landscape' };
    const tracks = { audioTracks: [], textTracks: [], videoTracks: [] };
    send('topVideoLoad', { currentTime: 0, duration: 60, naturalSize, ...tracks });
    send('topReadyForDisplay');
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
  RCTModalHostView: appear(['topShow']),
  RCTImageView: picture,
  RCTVideo: film,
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

/** Has the views tell what they tell on a phone without anybody touching them. */
export function sendOwnEvents(
  screen: Screen,
  dispatch: UiManager['dispatch'],
  device: Device,
): void {
  const { after } = device.timers;
  const places = new Map<number, string>();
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

  screen.onChange((shown, before) => {
    if (!isLayoutDue) after(0, tellLayout);
    isLayoutDue = true;

    for (const [tag, now] of shown) {
      const behaviour = BEHAVIOURS[now.view.kind];
      if (!behaviour || hasBegun(now, before.get(tag))) continue;
      const send: Send = (eventName, payload = {}) =>
        void after(0, () => {
          const latest = screen.find(tag);
          if (latest) dispatch(latest.view, eventName, payload);
        });
      void behaviour.begin(now.view, send, device);
    }
  });
}
