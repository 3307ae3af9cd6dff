import { useEffect, useState } from 'react';

import { describeError, Log } from '#platform/utilities';

import {
  isKnownToShow,
  markEducationCarouselAsDismissed,
  shouldShowEducationCarousel,
} from './dismissStates';

/** No until the stored state is known. `dismiss` stores a dismissal, and leaves the flag as it is. */
export function useShouldShowEducationCarousel(
  carouselId: string,
): [isShown: boolean, dismiss: () => void] {
  const [shownId, setShownId] = useState(isKnownToShow(carouselId) ? carouselId : undefined);

  useEffect(() => {
    let isCurrent = true;
    void shouldShowEducationCarousel(carouselId).then(
      (isShown) => isCurrent && setShownId(isShown ? carouselId : undefined),
    );
    return () => {
      isCurrent = false;
    };
  }, [carouselId]);

  function dismiss() {
    markEducationCarouselAsDismissed(carouselId).catch((error: unknown) =>
      Log.error('EducationCarousel', `${carouselId} can't be dismissed: ${describeError(error)}`),
    );
  }

  return [shownId === carouselId, dismiss];
}
