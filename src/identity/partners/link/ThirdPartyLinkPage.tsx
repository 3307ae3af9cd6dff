import { useCallback } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { ThirdPartyError } from '../client/errors';
import { loadPartners } from '../client/knownPartners';
import { getPartnerLinkInfo } from '../client/partnerService';
import { PartnerLinkStatus } from '../client/records';
import { PageSpinner } from '../PageSpinner';
import { getString } from '../strings';
import { timeLoad } from '../timeLoad';
import { PartnerPage } from './PartnerPage';

/**
 * Loads the partner again, as the list on the page before may be outdated, and only the service
 * knows whether data are shared.
 */
async function loadPartner(id: string) {
  const [info, statuses] = await Promise.all([getPartnerLinkInfo(id), loadPartners()]);
  const status = statuses.find(({ partner }) => partner.id === id);
  if (!status) throw new ThirdPartyError('The service no longer lists this partner.');
  return { info, status };
}

export default function ThirdPartyLinkPage() {
  const { partnerLinkStatus } = usePageParams<'ThirdPartyLinkPage'>();
  const { id } = v.parse(PartnerLinkStatus, partnerLinkStatus).partner;
  const load = useCallback(() => timeLoad('ThirdPartyLinkPage', () => loadPartner(id)), [id]);
  const { status, value, reload } = useAsyncLoader(load);

  if (status === 'success') return <PartnerPage {...value} />;
  return (
    <RivuzeNavigationScrollingChildPage title={getString('third_party_consent_title')}>
      {status === 'loading' ? (
        <PageSpinner />
      ) : (
        <RivuzeFullPageErrorMessage onPressTryAgain={reload} />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}
