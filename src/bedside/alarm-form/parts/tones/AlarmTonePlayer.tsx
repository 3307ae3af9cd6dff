import { type Ref, useImperativeHandle, useRef, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { NativeVideo, type NativeVideoHandle } from '#native/video';
import { useAppState } from '#platform/utilities';

import type { AlarmTonePlayerHandle } from './createAlarmToneAudioControl';

interface AlarmTonePlayerProps {
  /** The address of the sample. */
  uri: string;
  ref?: Ref<AlarmTonePlayerHandle>;
}

/**
 * An invisible player, which is silent until it's told to play. It's heard in silent mode too, as
 * the alarm will be.
 */
export function AlarmTonePlayer({ uri, ref }: AlarmTonePlayerProps) {
  const player = useRef<NativeVideoHandle>(null);
  const hasFailed = useRef(false);
  const [attempt, setAttempt] = useState(0);
  const [isPaused, setIsPaused] = useState(true);
  const isPageInFront = useIsPageFocused();
  const isInBackground = useAppState() === 'background';
  if ((isInBackground || !isPageInFront) && !isPaused) setIsPaused(true);

  useImperativeHandle(
    ref,
    () => ({
      playFromTheStart() {
        setIsPaused(false);
        player.current?.seek(0);
        if (hasFailed.current) setAttempt((before) => before + 1);
        hasFailed.current = false;
      },
      pause: () => setIsPaused(true),
    }),
    [],
  );

  return (
    <NativeVideo
      key={attempt}
      ref={player}
      source={{ uri }}
      audioOnly
      paused={isPaused}
      ignoreSilentSwitch="ignore"
      onEnd={() => setIsPaused(true)}
      onError={() => {
        hasFailed.current = true;
      }}
    />
  );
}
