import { PageMessage } from '#ui/first-view';
import { ErrorPicture } from '#ui/icons';

import { getString } from '../strings';
import { AttentionRequiredConfirmationBottomSheet } from './confirmationSheets';
import { useBandRemoval } from './useBandRemoval';

export function FullScreenAttentionRequiredErrorView() {
  const { button, sheet } = useBandRemoval();

  return (
    <>
      <PageMessage
        role="alert"
        picture={ErrorPicture}
        title={getString('full_page_attention_required_title')}
        text={getString('full_page_attention_required_body')}
        action={{ ...button, title: getString('full_page_attention_required_remove_button') }}
      />
      <AttentionRequiredConfirmationBottomSheet {...sheet} />
    </>
  );
}
