import { usePageParams } from '#core/navigation';
import { buildSettings } from '#platform/utilities';
import { createOriginSafelistValidator, RivuzeBaseWebView } from '#ui/pages';

import { vbcLocalization } from '../../strings';
import { vbcTrackAnalytics } from './tracking';

/** A page on which testers say how well a scan went. */
function VbcFeedbackPage() {
  const { vbcSessionId } = usePageParams<'VbcFeedbackPage'>();
  const origin = `https://${buildSettings.get('scanFeedbackHost')}`;
  const query = new URLSearchParams({ session_id: vbcSessionId }).toString();

  return (
    <RivuzeBaseWebView
      title={vbcLocalization('vbc_feedback_form_title')}
      source={{ uri: `${origin}/api/feedbacks/RivuzePallik/VBC?${query}` }}
      locationValidator={createOriginSafelistValidator([origin])}
      metricName="VbcFeedbackForm"
    />
  );
}

export default vbcTrackAnalytics('vbc_feedback_form')(VbcFeedbackPage);
