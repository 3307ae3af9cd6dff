import { useEffect, useEffectEvent, useState } from 'react';

import { PhoneLevel } from '#ui/phone-level';

import { followPitch, LEVEL_BAND } from './followPitch';

interface LiveLevelProps {
  /** Shows a check mark instead of the level. */
  isAligned: boolean;
  onReading: (pitch: number) => void;
}

/** The level. It's a separate component, as only this is redrawn with each reading. */
export function LiveLevel({ isAligned, onReading }: LiveLevelProps) {
  const [pitch, setPitch] = useState<number>();
  const hear = useEffectEvent((next: number) => {
    setPitch(next);
    onReading(next);
  });
  useEffect(() => followPitch((next) => hear(next)), []);

  return <PhoneLevel {...LEVEL_BAND} pitch={pitch} isAligned={isAligned} />;
}
