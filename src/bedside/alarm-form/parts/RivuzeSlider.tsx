import type { ReactNode } from 'react';

export interface RivuzeSliderProps {
  minimumValue: number;
  maximumValue: number;
  value: number;
  /** While the finger moves. */
  onValueChange?: (value: number) => void;
  /** Once it's lifted: what is to be saved. */
  onSlidingComplete: (value: number) => void;
  /** The row's title. */
  localizedText: string;
  /** The unit beside the value. */
  titleAffix: string;
  /** Beside the maximum, if it isn't the same. */
  sliderAffix?: string;
  /** On the right if it isn't said. */
  affixPosition?: 'left' | 'right';
  icon?: ReactNode;
  minimumIcon?: ReactNode;
  maximumIcon?: ReactNode;
  isLoading?: boolean;
  /** Whether the value is written out. It is, unless that's ruled out. */
  showLockup?: boolean;
  /** For a setting that couldn't be read. */
  isDisabled?: boolean;
}

/** A row with a slider. */
export function RivuzeSlider(_props: RivuzeSliderProps): ReactNode {
  // Not built yet.
  return null;
}
