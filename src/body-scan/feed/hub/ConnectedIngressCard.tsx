import { useState } from 'react';

import { useStoreSelector } from '#core/store';
import { IconBodyActive, IconBodyDisabled, RivuzeDomainIngress } from '#home/cards';

import { useIsTooYoungForScans } from '../../common/views';
import { useVbcScans } from '../../history';
import { vbcLocalization } from '../../strings';
import { navigateToVbcFromHomePage } from '../navigateToVbcFromHomePage';

/** Whether the person has no record at all. False until the history has answered once. */
function useIsWithoutScans(): boolean {
  const isEmpty = useVbcScans().isEmpty();
  const hasAnswered = useStoreSelector(
    ({ vbcDomain }) =>
      vbcDomain?.chronelRecordsQueryHistory.backwardsPagingHandle?.result?.state === 'RESOLVED',
  );
  // Remembers the answer, as the next request replaces it in the store.
  const [isKnown, setIsKnown] = useState(hasAnswered);
  if (hasAnswered && !isKnown) setIsKnown(true);
  return isEmpty && isKnown;
}

export function ConnectedIngressCard({ active }: { active: boolean }) {
  const isWithoutScans = useIsWithoutScans();
  const isTooYoung = useIsTooYoungForScans();

  return (
    <RivuzeDomainIngress
      testID="bodyDomainIngress"
      icon={active ? IconBodyActive : IconBodyDisabled}
      showInSection={active ? 'active' : 'inactive'}
      ingressText={vbcLocalization('vbc_domain_page_header')}
      ftue={active && isWithoutScans && isTooYoung === false}
      onPress={navigateToVbcFromHomePage}
    />
  );
}
