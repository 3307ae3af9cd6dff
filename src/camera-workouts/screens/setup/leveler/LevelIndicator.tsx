import { useEffect, useEffectEvent, useState } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { LEVEL_BAND } from '#camera-workouts/capture';
import { PhoneLevel } from '#ui/phone-level';

const POLL_INTERVAL_MS = 25;

interface LevelIndicatorProps {
  /** Shows a check mark in the level's place. */
  isDeviceAligned: boolean;
  onReading: (pitchAngle: number) => void;
}

/** Follows the phone's angle. It's the only part that is drawn anew with each reading. */
export function LevelIndicator({ isDeviceAligned, onReading }: LevelIndicatorProps) {
  const { publishers, timeouts } = useApisContext();
  const [pitchAngle, setPitchAngle] = useState(publishers.pitchAngle);
  const read = useEffectEvent(() => {
    setPitchAngle(publishers.pitchAngle);
    onReading(publishers.pitchAngle);
  });
  useEffect(
    () => timeouts.setInterval('updatePitchAngleIntervalCancel', () => read(), POLL_INTERVAL_MS),
    [timeouts],
  );

  return <PhoneLevel {...LEVEL_BAND} pitch={pitchAngle} isAligned={isDeviceAligned} />;
}
