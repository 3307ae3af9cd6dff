import { useSafeWindowDimensions } from '#ui/base';

const WIDEST_SMALL = 320;
const WIDEST_MEDIUM = 375;

export type PhoneSizeType = 'small' | 'medium' | 'large';

function classify(width: number): PhoneSizeType {
  if (width <= WIDEST_SMALL) return 'small';
  return width <= WIDEST_MEDIUM ? 'medium' : 'large';
}

/** What several layouts of the live workout go by. */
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
