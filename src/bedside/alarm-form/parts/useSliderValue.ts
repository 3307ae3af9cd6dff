import { useState } from 'react';

/**
 * The value of a slider. It follows the finger, and stays where it was released until the caller
 * has answered: with another value, or by finishing its load. Then it shows the caller's value.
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
    /** The position of the thumb, which moves by itself under the finger. */
    position: released ?? value,
    /** The value to show as a text. */
    shown: moved ?? released ?? value,
    move: setMoved,
    release(to: number) {
      setMoved(undefined);
      setReleased(to);
    },
  };
}
