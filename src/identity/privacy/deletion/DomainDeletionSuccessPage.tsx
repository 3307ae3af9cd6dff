import { usePageHandle, usePageParams } from '#core/navigation';

import { PrivacyContentWithButton } from '../parts/PrivacyContentWithButton';
import { PrivacySuccess } from '../parts/PrivacyMessage';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { getString } from '../strings';
import { textsOfScope } from './scopeTexts';

export default function DomainDeletionSuccessPage() {
  const { deletionScope } = usePageParams<'DomainDeletionSuccessPage'>();
  const { goBack } = usePageHandle();

  return (
    <PrivacyPageContainer pageTitle={getString('privacy_domain_deletion_page_title')}>
      <PrivacyContentWithButton
        buttonTitle={getString('privacy_domain_deletion_success_button_text')}
        onButtonClick={goBack}
      >
        <PrivacySuccess
          title={textsOfScope(deletionScope).success}
          message={getString('privacy_domain_deletion_success_text')}
        />
      </PrivacyContentWithButton>
    </PrivacyPageContainer>
  );
}
