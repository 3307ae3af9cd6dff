/*
 * Shows a sheet with numbered steps for restarting a band that can't be reached, and a button to
 * try again. A feature treatment decides between two sets of texts: those of this step, which have
 * extra paragraphs, and the ones shared with the firmware update. The sheet keeps no state: the
 * parent sets `visible`, and learns of a retry through the callback.
 */
import { StyleSheet } from 'react-native';

import { getBulletTextsForSuggestRebootBottomSheet } from '#onboarding/ota-pages';
import { onboardingLocalization } from '#onboarding/progress';
import { BulletPointsWithIndices } from '#ui/lists';
import { useFeatureAware } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

const OOBESendProfileDataDeviceSpecificContent = 'OOBESendProfileDataDeviceSpecificContent';

/**
 * Advice for a band that can't connect. The band with a screen has its own. For others, it's the
 * same as for the firmware update.
 */
function getCannotConnectBottomSheetContent(treatment?: string) {
  // Every value other than 'T2', also undefined, gets the shared steps. The empty list of footers
  // then renders no paragraph.
  if (treatment !== 'T2') {
    return { bulletTexts: getBulletTextsForSuggestRebootBottomSheet('rossel'), footerTexts: [] };
  }
  return {
    bulletTexts: [
      getString('oobe_cannot_connect_bottom_sheet_bullet_qzv_0'),
      getString('oobe_cannot_connect_bottom_sheet_bullet_qzv_1'),
    ],
    footerTexts: [
      getString('oobe_cannot_connect_bottom_sheet_footer_description_0'),
      getString('oobe_cannot_connect_bottom_sheet_footer_description_1'),
      getString('oobe_cannot_connect_bottom_sheet_footer_description_2'),
    ],
  };
}

interface CannotConnectBottomSheetProps {
  title: string;
  visible: boolean;
  /** Called to try again. Closing the sheet does that too. */
  onRequestRetry: () => void;
}

/** Explains how to restart the linked band. */
export function CannotConnectBottomSheet({
  title,
  visible,
  onRequestRetry,
}: CannotConnectBottomSheetProps) {
  const treatment = useFeatureAware(OOBESendProfileDataDeviceSpecificContent);
  const { bulletTexts, footerTexts } = getCannotConnectBottomSheetContent(treatment);

  // Closing and the button share one handler, so the sheet can't be left without a new attempt.
  // Each footer text serves as its own key, so no two of them may be equal.
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onRequestRetry}
      headline={title}
      ctaButtonText={onboardingLocalization.getString('oobe_button_retry')}
      ctaButtonOnPress={onRequestRetry}
      ctaButtonTestId="CannotConnectBottomSheetRetryButton"
    >
      <BulletPointsWithIndices bulletPoints={bulletTexts} />
      {footerTexts.map((text) => (
        <RivuzeText key={text} style={styles.paragraph}>
          {text}
        </RivuzeText>
      ))}
    </RivuzeBottomSheetContent>
  );
}

const styles = StyleSheet.create({ paragraph: { marginTop: rivuzeSpacing.small } });
