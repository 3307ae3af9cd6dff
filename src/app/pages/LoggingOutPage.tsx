import { RivuzeDeregistrationPage } from '#ui/pages';

import { getString } from '../strings';

/** It only shows: the sign-out is what brings it up, and what ends it. */
export default function LoggingOutPage() {
  return (
    <RivuzeDeregistrationPage
      title={getString('logging_out_page_header')}
      contentText={getString('logging_out_page_text')}
    />
  );
}
