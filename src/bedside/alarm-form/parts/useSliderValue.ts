import { useState } from 'react';

/**
 * A slider follows the finger, and stays where it was let go until the caller has answered: with
 * another value, or by having loaded. Then it stands at the caller's value, whatever that is.
 */
export function useSliderValue(value: number, isLoading: boolean) {
  const [given, setGiven] = useState({ value, isLoading });
  const [moved, setMoved] = useState<number>();
  const [released, setReleased] = useState<number>();

  if (given.value !== value || given.isLoading !== isLoading) {
    setGiven({ value, isLoading });
    if (!isLoading) setReleased(undefined);
  }

  return {
    /** For the thumb, which moves by itself under the finger. */
    position: released ?? value,
    /** To be written out. */
    shown: moved ?? released ?? value,
    move: setMoved,
    release(to: number) {
      setMoved(undefined);
      setReleased(to);
    },
  };
}
