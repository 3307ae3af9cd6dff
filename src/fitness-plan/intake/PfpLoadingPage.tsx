import { useEffect, useEffectEvent } from 'react';

import { replaceByName, usePageParams } from '#core/navigation';

import { IntakeLoadingAnimation } from './pages/IntakeLoadingAnimation';

const SHOWN_MS = 1500;

/** Shows a text for a moment, and makes way for the next page. */
export default function PfpLoadingPage() {
  const { navPageName, navProps, text } = usePageParams<'PfpLoadingPage'>();

  const goOn = useEffectEvent(() => replaceByName(navPageName, navProps));
  useEffect(() => {
    const timer = setTimeout(() => goOn(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);

  return <IntakeLoadingAnimation text={text} />;
}
