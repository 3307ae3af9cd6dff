import { useEffect, useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { SystemSheet } from './SystemSheet';

type Shown = Awaited<ReturnType<typeof simulatedPhone.videoPlayer.load>> | 'broken';

function Film({ source }: { source: string }) {
  const [shown, setShown] = useState<Shown>();
  useEffect(() => {
    simulatedPhone.videoPlayer.load(source).then(setShown, () => setShown('broken'));
  }, [source]);

  if (shown === undefined) return <p>Loading…</p>;
  if (shown === 'broken' || !shown.dataUrl) return <p>This video can't be played.</p>;
  return shown.dataUrl.startsWith('data:image/') ? (
    <img src={shown.dataUrl} alt="" width="100%" />
  ) : (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- A phone's plain player shows none.
    <video src={shown.dataUrl} autoPlay loop controls width="100%" />
  );
}

export function VideoPlayerPage() {
  const { appState, videoPlayer } = simulatedPhone;
  const source = videoPlayer.question();
  if (source === undefined || appState.current() === 'background') return null;

  return (
    <SystemSheet title="Video">
      <Film key={source} source={source} />
      <footer>
        <button type="button" onClick={() => videoPlayer.answer('close')}>
          Close
        </button>
      </footer>
    </SystemSheet>
  );
}
