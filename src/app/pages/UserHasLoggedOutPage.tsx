import { getString } from '../strings';
import { SignInPage } from './SignInPage';

export default function UserHasLoggedOutPage() {
  return (
    <SignInPage
      title={getString('logged_out_page_title')}
      text={getString('logged_out_page_text')}
    />
  );
}
