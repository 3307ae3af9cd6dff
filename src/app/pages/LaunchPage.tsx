import { getString } from '../strings';
import { SignInPage } from './SignInPage';

export function LaunchPage() {
  return <SignInPage title={getString('launch_page_title')} text={getString('launch_page_text')} />;
}
