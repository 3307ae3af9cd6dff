import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { AiwLogger } from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';

import type { DeveloperOption } from './options';

/** The stored value of an option, and a function to change it. */
export function useOption<Value>(
  option: DeveloperOption<Value>,
): [value: Value, change: (value: Value) => void] {
  const [value, setValue] = useState(option.defaultVal);
  const hasChanged = useRef(false);
  const report = (error: unknown) =>
    AiwLogger.error(`The option "${option.label}" isn't stored: ${describeError(error)}`);

  const load = useEffectEvent(() => {
    option.read().then((read) => {
      if (!hasChanged.current) setValue(read);
    }, report);
  });
  useEffect(() => load(), []);

  return [
    value,
    (chosen) => {
      hasChanged.current = true;
      setValue(chosen);
      option.change(chosen).catch(report);
    },
  ];
}
