import { useCallback } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { getPartnerLinkInfo } from '../client/partnerService';
import { PartnerLinkStatus } from '../client/records';
import { PageSpinner } from '../PageSpinner';
import { getString } from '../strings';
import { timeLoad } from '../timeLoad';
import { PartnerPage } from './PartnerPage';

export default function ThirdPartyLinkPage() {
  const status = v.parse(
    PartnerLinkStatus,
    usePageParams<'ThirdPartyLinkPage'>().partnerLinkStatus,
  );
  const { id } = status.partner;
  const load = useCallback(
    () => timeLoad('ThirdPartyLinkPage', () => getPartnerLinkInfo(id)),
    [id],
  );
  const info = useAsyncLoader(load);

  if (info.status === 'success') return <PartnerPage status={status} info={info.value} />;
  return (
    <RivuzeNavigationScrollingChildPage title={getString('third_party_consent_title')}>
      {info.status === 'loading' ? (
        <PageSpinner />
      ) : (
        <RivuzeFullPageErrorMessage onPressTryAgain={info.reload} />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}
