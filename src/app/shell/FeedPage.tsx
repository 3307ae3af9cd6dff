import { useEffect, useState } from 'react';

import { loadWhenShown, WhileLoading } from '#core/manifest';
import { HomePage } from '#home';

import { FEEDBACK_DELAY_MS } from '../start/useFeedbackStart';

const ReviewSheet = loadWhenShown(async () => ({
  default: (await import('#feedback/review')).CorvaneReviewBottomSheet,
}));

function ReviewInvitation() {
  const [isDue, setIsDue] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), FEEDBACK_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  return <WhileLoading fallback={null}>{isDue && <ReviewSheet />}</WhileLoading>;
}

/** The home page. Regular users are also invited to review their device. */
export function FeedPage() {
  return (
    <>
      <HomePage />
      <ReviewInvitation />
    </>
  );
}
