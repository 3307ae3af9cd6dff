import { useMemo } from 'react';

import { usePageParams } from '#core/navigation';

import { VBMLandingView } from './VBMLandingView';

export default function VBMLandingPage() {
  const params = usePageParams<'VBMLandingPage'>();
  const initialTimeWindow = useMemo(() => ({ referenceTime: params.initialDay }), [params]);
  return (
    <VBMLandingView initialTimeWindow={initialTimeWindow} dayToPreload={params.dayToPreload} />
  );
}
