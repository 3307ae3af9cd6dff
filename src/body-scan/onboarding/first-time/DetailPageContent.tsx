import { StyleSheet, View } from 'react-native';

import { createLogger, describeError } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { PageMessage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import type { RivuzeProfile } from '../../common';
import { MedicalDisclaimer, Privacy, useShouldShowPrivacy } from '../../common/views';
import { VbcFirstScan } from '../../pictures';
import { vbcLocalization } from '../../strings';
import { showFullscreenVideo, useVbcVideo } from '../tutorial/videos';
import { Accuracy, Important, Works } from './education';

const log = createLogger('VbcVideos');

interface DetailPageContentProps {
  profile: RivuzeProfile;
  mweFeatureEnabled?: boolean;
  navigateToHistory: () => void;
  navigateToCapture: () => void;
}

/** Says what a body scan is good for. */
export function DetailPageContent({
  profile: { gender },
  mweFeatureEnabled = false,
  navigateToHistory,
  navigateToCapture,
}: DetailPageContentProps) {
  const video = useVbcVideo('FirstTimeUser');
  const showsPrivacy = useShouldShowPrivacy();

  return (
    <View style={styles.content}>
      <PageMessage
        picture={VbcFirstScan}
        title={vbcLocalization('feed_ftue_header')}
        text={vbcLocalization('vbc_hub_first_scan')}
        action={{
          title: vbcLocalization('vbc_domain_page_empty_take_scan'),
          onPress: navigateToCapture,
          testID: 'takeFirstScan',
        }}
        link={{ text: vbcLocalization('vbc_first_time_history'), onPress: navigateToHistory }}
      />
      <Important />
      <View style={styles.padded}>
        <Works />
        {video && (
          <RivuzeButtonTextTransparent
            title={vbcLocalization('vbc_first_time_watch_video')}
            testID="watchVideo"
            buttonStyle={styles.link}
            onPress={() =>
              void showFullscreenVideo(video).catch((error: unknown) =>
                log.error(`The phone doesn't play the video: ${describeError(error)}`),
              )
            }
          />
        )}
      </View>
      <Accuracy gender={gender} mweFeatureEnabled={mweFeatureEnabled} />
      {showsPrivacy && (
        <Privacy mweFeatureEnabled={mweFeatureEnabled} containerStyle={styles.padded} />
      )}
      <MedicalDisclaimer />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium },
  padded: { marginHorizontal: rivuzeSpacing.medium },
  // Moves the link's text to the left edge of the others.
  link: { alignSelf: 'flex-start', marginLeft: -rivuzeSpacing.base },
});
