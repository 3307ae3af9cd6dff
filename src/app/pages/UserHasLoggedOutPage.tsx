import { useStoreSelector } from '#core/store';

import { getString } from '../strings';
import { SignInPage } from './SignInPage';

export default function UserHasLoggedOutPage() {
  const hasDeletedAll = useStoreSelector(
    ({ privacyDomain }) => privacyDomain?.profileDeletion?.status === 'SUCCESS',
  );
  const page = hasDeletedAll ? 'profile_deleted_page' : 'logged_out_page';

  return <SignInPage title={getString(`${page}_title`)} text={getString(`${page}_text`)} />;
}
