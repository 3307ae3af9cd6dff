import { useEffect, useEffectEvent, useState } from 'react';

import { useApisContext } from '#camera-workouts/base';
import { LEVEL_BAND } from '#camera-workouts/capture';
import { PhoneLevel } from '#ui/phone-level';

const POLL_INTERVAL_MS = 25;

interface LevelIndicatorProps {
  /** Whether to show a check mark in place of the level. */
  isDeviceAligned: boolean;
  onReading: (pitchAngle: number) => void;
}

/** Shows the phone's angle. Only this component redraws with each reading. */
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
