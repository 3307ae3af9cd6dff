import { useStoreSelector } from '#core/store';

import { getString } from '../strings';
import { SignInPage } from './SignInPage';

export default function UserHasLoggedOutPage() {
  const hasDeletedAll = useStoreSelector(
    ({ privacyDomain }) => privacyDomain?.profileDeletion?.status === 'SUCCESS',
  );

  return (
    <SignInPage
      title={getString('logged_out_page_title')}
      text={getString(
        hasDeletedAll ? 'logged_out_page_text_after_deletion' : 'logged_out_page_text',
      )}
    />
  );
}
