import { StyleSheet, View } from 'react-native';

import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { activityLocalization } from '#activity/strings';
import { RivuzeBaseModal } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ScoreInfoBike } from '../pictures';
import { Heading, Paragraph } from '../prose';

const { getString } = activityLocalization;
const SMALL_PICTURE = 64;
const Runner = mapSessionSubtypeToThumbnail('Running');
const Swimmer = mapSessionSubtypeToThumbnail('Swimming');

export function SessionEducationBottomSheet(props: { visible: boolean; dismissModal: () => void }) {
  const title = getString('session_education_info_intro_title');

  return (
    <RivuzeBaseModal
      type="overflow"
      visible={props.visible}
      onCloseTouch={props.dismissModal}
      accessibilityLabel={title}
    >
      <View style={styles.sections}>
        <View style={styles.section}>
          <RivuzeText role="heading" aria-level={2} style={styles.title}>
            {title}
          </RivuzeText>
          <Paragraph text="session_education_info_intro_desc" />
          <ScoreInfoBike width="100%" height={2 * SMALL_PICTURE} />
        </View>
        <View style={styles.row}>
          <View style={[styles.section, styles.fill]}>
            <Heading text="session_education_info_automatic_title" />
            <Paragraph text="session_education_info_automatic_desc" />
          </View>
          <Runner width={SMALL_PICTURE} />
        </View>
        <View style={styles.section}>
          <Heading text="session_education_info_manual_title" />
          <Paragraph text="session_education_info_manual_desc_1" />
          <Paragraph text="session_education_info_manual_desc_2" />
        </View>
        <View style={styles.section}>
          <Heading text="session_education_info_edit_title" />
          <Paragraph text="session_education_info_edit_desc" />
        </View>
        <View style={styles.summary}>
          <View style={styles.bubble}>
            <Paragraph text="session_education_info_summary" />
          </View>
          <Swimmer width={SMALL_PICTURE} />
        </View>
      </View>
    </RivuzeBaseModal>
  );
}

const styles = StyleSheet.create({
  sections: { gap: rivuzeSpacing.medium },
  section: { gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: rivuzeSpacing.base },
  fill: { flex: 1 },
  summary: { alignItems: 'flex-end', gap: rivuzeSpacing.small },
  bubble: {
    marginRight: rivuzeSpacing.xl,
    padding: rivuzeSpacing.base,
    borderRadius: rivuzeSpacing.base,
    borderBottomRightRadius: 0,
    backgroundColor: rivuzeColorsV2.brand000,
  },
});
