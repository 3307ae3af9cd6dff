import { useCallback } from 'react';

import { usePageHandle, usePageParams } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { privacyTrackAnalytics } from '#identity/privacy-common';

import { PrivacyRequestPage } from '../parts/PrivacyRequestPage';
import { DeletionPicture } from '../pictures';
import { privacyActions } from '../requests/privacyActions';
import { getString } from '../strings';
import { textsOfScope } from './scopeTexts';

function DomainDeletionPage() {
  const { deletionScope } = usePageParams<'DomainDeletionPage'>();
  const page = usePageHandle();
  const request = useStoreSelector((state) => state.privacyDomain?.domainDeletion?.[deletionScope]);
  const { title, text } = textsOfScope(deletionScope);

  const clearRequest = useCallback(
    () => privacyActions.clearDomainDeletion(deletionScope),
    [deletionScope],
  );

  async function onConfirm() {
    await privacyActions.deleteByScope(deletionScope);
    page.replace('DomainDeletionSuccessPage', { deletionScope });
  }

  return (
    <PrivacyRequestPage
      pageTitle={getString('privacy_domain_deletion_page_title')}
      title={title}
      text={text}
      picture={DeletionPicture}
      buttonTitle={getString('privacy_domain_deletion_button_text')}
      errorMessage={getString('privacy_deletion_error_message')}
      request={request}
      clearRequest={clearRequest}
      onConfirm={onConfirm}
    />
  );
}

export default privacyTrackAnalytics('virno_delete_data_domain')(DomainDeletionPage);
