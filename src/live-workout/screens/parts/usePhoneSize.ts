/*
 * Sorts the phone into one of three sizes by the width of the safe window.
 */
import { useSafeWindowDimensions } from '#ui/base';

const WIDEST_SMALL = 320;
const WIDEST_MEDIUM = 375;

export type PhoneSizeType = 'small' | 'medium' | 'large';

/**
 * Both limits belong to the smaller size: 320 is small, 321 and 375 are medium, and 376 is large.
 */
function classify(width: number): PhoneSizeType {
  if (width <= WIDEST_SMALL) return 'small';
  return width <= WIDEST_MEDIUM ? 'medium' : 'large';
}

/** The phone's size, which several layouts of the live workout depend on. */
export function usePhoneSize() {
  const { width } = useSafeWindowDimensions();
  const phoneSizeType = classify(width);

  return {
    width,
    phoneSizeType,
    isSmallPhone: phoneSizeType === 'small',
    isMediumPhone: phoneSizeType === 'medium',
    isLargePhone: phoneSizeType === 'large',
  };
}
