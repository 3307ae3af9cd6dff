import { useEffect, useRef, useState } from 'react';

import { describeError, Log } from '#platform/utilities';

type Answer = boolean | undefined;

export interface SwitchValueProps {
  value?: boolean;
  /**
   * Called before a change. False or a failure refuses it, immediately or later. Anything else
   * allows it.
   */
  beforeValueChange?: (value: boolean) => Answer | Promise<Answer>;
  /** Called after a change that was allowed. */
  onValueChange?: (value: boolean) => void;
  /** Whether the switch always shows `value`, even after an allowed change. */
  allowForceUpdates?: boolean;
}

function refuse(error: unknown) {
  Log.error('RivuzeToggleSwitch', `A change was not allowed: ${describeError(error)}`);
  return false;
}

function ask({ beforeValueChange }: SwitchValueProps, wish: boolean) {
  try {
    return beforeValueChange?.(wish);
  } catch (error) {
    return refuse(error);
  }
}

/** The state of a switch. While `beforeValueChange` is running, it shows the person's choice. */
export function useSwitchValue(props: SwitchValueProps) {
  const { value = false, allowForceUpdates = false } = props;
  const [own, setOwn] = useState(value);
  const [lastGiven, setLastGiven] = useState(value);
  const [awaited, setAwaited] = useState<boolean>();

  if (value !== lastGiven) {
    setLastGiven(value);
    setOwn(value);
  }

  // The latest props, because a late answer must reach the present handler, and not that of the
  // press.
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  const isOn = awaited ?? (allowForceUpdates ? value : own);

  function flip() {
    const wish = !isOn;

    function settle(answer: Answer) {
      setAwaited(undefined);
      if (answer === false) return;
      setOwn(wish);
      newest.current.onValueChange?.(wish);
    }

    const answer = ask(props, wish);
    if (typeof answer !== 'object') return settle(answer);

    setAwaited(wish);
    void Promise.resolve(answer).catch(refuse).then(settle);
  }

  return { isOn, isWaiting: awaited !== undefined, flip };
}
