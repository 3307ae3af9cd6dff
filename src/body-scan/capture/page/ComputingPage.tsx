import { StyleSheet, View } from 'react-native';

import { RivuzeActivityIndicator } from '#ui/loading';
import { PageMessage, usePageInsets } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcTrackAnalytics } from '../../common/views';
import { vbcLocalization } from '../../strings';

const SPINNER_SIZE = 96;

/** Shows after the turn, when the camera is off. */
export const ComputingPage = vbcTrackAnalytics('StandardLoadingPage')(function ComputingPage() {
  const { top, bottom } = usePageInsets();

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <PageMessage
        role="status"
        title={vbcLocalization('vbc_capture_computing_title')}
        text={vbcLocalization('vbc_capture_computing_description')}
      >
        <View style={styles.spinner}>
          <RivuzeActivityIndicator size={SPINNER_SIZE} />
        </View>
      </PageMessage>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  spinner: { marginTop: rivuzeSpacing.large },
});
