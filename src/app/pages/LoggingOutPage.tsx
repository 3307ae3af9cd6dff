import { RivuzeDeregistrationPage } from '#ui/pages';

import { getString } from '../strings';

/** Shows that the person is being signed out. The sign-out opens this page and closes it. */
export default function LoggingOutPage() {
  return (
    <RivuzeDeregistrationPage
      title={getString('logging_out_page_header')}
      contentText={getString('logging_out_page_text')}
    />
  );
}
