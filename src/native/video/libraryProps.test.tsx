import { render } from '@testing-library/react';
import { useImperativeHandle, type Ref } from 'react';
import { AppState, Platform } from 'react-native';
import type { ReactVideoProps, VideoRef } from 'react-native-video';
import { beforeEach, expect, test, vi } from 'vitest';

// The phone's form, not the browser's.
import { NativeVideo } from './NativeVideo.tsx';

const library = vi.hoisted(() => ({
  props: {} as Record<string, unknown>,
  pause: vi.fn(async () => {}),
}));

vi.mock('react-native-video', () => {
  function Video({ ref, ...props }: ReactVideoProps & { ref?: Ref<Pick<VideoRef, 'pause'>> }) {
    library.props = props;
    useImperativeHandle(ref, () => ({ pause: library.pause }));
    return null;
  }
  const all = { __esModule: true, SelectedTrackType: {}, TextTrackType: {}, default: Video };
  return { ...all, default: Object.assign(Video, all) };
});

beforeEach(() => library.pause.mockClear());

test.each(['android', 'ios'] as const)('on %s, a sound leaves the music of others alone', (os) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(os);
  const source = { uri: 'https://host.test/a.mp4' };
  const { rerender } = render(<NativeVideo source={source} paused playInBackground />);
  expect(library.props).toMatchObject({ disableFocus: false, showNotificationControls: false });

  rerender(<NativeVideo source={source} playInBackground />);
  expect(library.props.showNotificationControls).toBe(true);

  rerender(<NativeVideo source={source} playInBackground mixWithOthers="mix" />);
  expect(library.props).toMatchObject({
    disableFocus: true,
    showNotificationControls: os === 'android',
  });
  rerender(<NativeVideo source={source} muted />);
  expect(library.props.disableFocus).toBe(true);
});

test('a pause in the background reaches the player at once', () => {
  const source = { uri: 'https://host.test/a.mp4' };
  const { rerender } = render(<NativeVideo source={source} />);
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  rerender(<NativeVideo source={source} paused />);
  expect(library.pause).toHaveBeenCalledOnce();
});
