import { useEffect, useState } from 'react';

import { describeError, Log } from '#platform/utilities';

import {
  isKnownToShow,
  markEducationCarouselAsDismissed,
  shouldShowEducationCarousel,
} from './dismissStates';

/**
 * Whether to show the carousel. False until the stored state is known. `dismiss` stores a
 * dismissal, but doesn't change the flag. Another carousel or person needs another component.
 */
export function useShouldShowEducationCarousel(
  carouselId: string,
): [isShown: boolean, dismiss: () => void] {
  const [isShown, setIsShown] = useState(() => isKnownToShow(carouselId));
  useEffect(() => void shouldShowEducationCarousel(carouselId).then(setIsShown), [carouselId]);

  function dismiss() {
    markEducationCarouselAsDismissed(carouselId).catch((error: unknown) =>
      Log.error('EducationCarousel', `${carouselId} can't be dismissed: ${describeError(error)}`),
    );
  }

  return [isShown, dismiss];
}
