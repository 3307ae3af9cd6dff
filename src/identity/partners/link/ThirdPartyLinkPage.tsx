import { useEffect, useEffectEvent } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { getPartnerLinkInfo } from '../client/partnerService';
import { PartnerLinkStatus } from '../client/records';
import { PageSpinner } from '../PageSpinner';
import { getString } from '../strings';
import { useLoading } from '../useLoading';
import { PartnerPage } from './PartnerPage';

export default function ThirdPartyLinkPage() {
  const status = v.parse(
    PartnerLinkStatus,
    usePageParams<'ThirdPartyLinkPage'>().partnerLinkStatus,
  );
  const { id } = status.partner;
  const { loading, load } = useLoading('ThirdPartyLinkPage', () => getPartnerLinkInfo(id));

  const open = useEffectEvent(load);
  useEffect(() => open(), [id]);

  if (loading.status === 'loaded') return <PartnerPage status={status} info={loading.value} />;
  return (
    <RivuzeNavigationScrollingChildPage title={getString('third_party_consent_title')}>
      {loading.status === 'loading' ? (
        <PageSpinner />
      ) : (
        <RivuzeFullPageErrorMessage networkErrorType={loading.errorType} onPressTryAgain={load} />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}
