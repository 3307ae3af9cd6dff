import { render } from '@testing-library/react';
import type { ReactVideoProps } from 'react-native-video';
import { expect, test, vi } from 'vitest';

// The phone's form, not the browser's.
import { NativeVideo } from './NativeVideo.tsx';

const library = vi.hoisted(() => ({ props: {} as ReactVideoProps }));
vi.mock('react-native-video', () => {
  const Video = (props: ReactVideoProps) => ((library.props = props), null);
  const all = { __esModule: true, SelectedTrackType: {}, TextTrackType: {}, default: Video };
  return { ...all, default: Object.assign(Video, all) };
});

test('what a paused clip has loaded is no progress', () => {
  const onProgress = vi.fn();
  const load = () =>
    library.props.onProgress?.({ currentTime: 0, playableDuration: 5, seekableDuration: 9 });
  const source = { uri: 'https://host.test/a.mp4' };
  const { rerender } = render(<NativeVideo source={source} paused onProgress={onProgress} />);
  load();
  expect(onProgress).not.toHaveBeenCalled();

  rerender(<NativeVideo source={source} onProgress={onProgress} />);
  load();
  expect(onProgress).toHaveBeenCalledOnce();
});
