import { StyleSheet, View } from 'react-native';

import { RivuzeColumnLayout } from '#ui/layout';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeSpacing, selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

import { VbmPrivacy } from '../../../pictures';
import { vbmL10n } from '../../../strings';
import { BlockText, BlockTitle } from './texts';

/** Explains what happens to recorded speech. `onPress` is for the link. */
export function ToneAndPrivacy({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.block}>
      <View style={styles.inset}>
        <BlockTitle text="score_detail_page_tone_and_privacy_title" />
      </View>
      <RivuzeColumnLayout columnConfig="4-2-Col">
        <BlockText text="score_detail_page_tone_and_privacy_description" />
        <VbmPrivacy width="100%" height={80} preserveAspectRatio="xMinYMin meet" />
      </RivuzeColumnLayout>
      <View style={[styles.inset, styles.link]}>
        <RivuzeLinkButton
          text={vbmL10n.getString('enrollment_interstitial_learn_more')}
          onPress={onPress}
          textStyle={styles.linkText}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.medium },
  inset: { paddingHorizontal: rivuzeSpacing.medium },
  link: { alignItems: 'flex-start' },
  // This color is for text on a tinted background.
  linkText: { color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650') },
});
