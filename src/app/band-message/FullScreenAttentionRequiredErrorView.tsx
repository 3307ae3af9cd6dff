import { ErrorPicture } from '#ui/icons';

import { Message } from '../pages/Message';
import { getString } from '../strings';
import { AttentionRequiredConfirmationBottomSheet } from './confirmationSheets';
import { useBandRemoval } from './useBandRemoval';

export function FullScreenAttentionRequiredErrorView() {
  const { button, sheet } = useBandRemoval();

  return (
    <>
      <Message
        picture={ErrorPicture}
        title={getString('full_page_attention_required_title')}
        text={getString('full_page_attention_required_body')}
        action={{ ...button, title: getString('full_page_attention_required_remove_button') }}
      />
      <AttentionRequiredConfirmationBottomSheet {...sheet} />
    </>
  );
}
