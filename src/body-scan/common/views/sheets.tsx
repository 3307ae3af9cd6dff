import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheet, RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization } from '../../strings';
import { VbcAnalyticsPixel } from './tracking';

interface ScanOrManualModalProps {
  visible: boolean;
  onCloseTouch: () => void;
  onPressScan: () => void;
  onPressManual: () => void;
}

/**
 * Asks whether the person wants a new scan or to enter a weight. The buttons don't close the sheet.
 */
export function ScanOrManualModal(props: ScanOrManualModalProps) {
  const title = vbcLocalization('vbc_scan_manual_modal_title');

  return (
    <RivuzeBottomSheet
      visible={props.visible}
      onCloseTouch={props.onCloseTouch}
      accessibilityLabel={title}
    >
      <View style={styles.choice}>
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
        <View>
          <RivuzeButtonTextStandard
            title={vbcLocalization('vbc_body_scan_new')}
            testID="vbcTakeNewBodyScan"
            onPress={props.onPressScan}
          />
          <RivuzeButtonTextTransparent
            title={vbcLocalization('vbc_manual_entry_new')}
            testID="vbcEnterWeight"
            onPress={props.onPressManual}
          />
        </View>
      </View>
    </RivuzeBottomSheet>
  );
}

export type ProfileRestrictionType = 'age' | 'weight' | 'height' | 'sex';

interface ProfileRestrictionModalProps {
  visible: boolean;
  onDismiss: () => void;
  profileRestrictionType: ProfileRestrictionType;
  /** With this function, the sheet has a link to the profile. */
  onOpenProfile?: () => void;
}

/** Names the value that a scan needs and the profile lacks. */
export function ProfileRestrictionModal({
  visible,
  onDismiss,
  profileRestrictionType: type,
  onOpenProfile,
}: ProfileRestrictionModalProps) {
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onDismiss}
      headline={vbcLocalization(`vbc_invalid_${type}_title`)}
      ctaButtonText={vbcLocalization('vbc_generic_close')}
      ctaButtonOnPress={onDismiss}
      ctaButtonTestId="GenericDismiss"
      linkButtonText={onOpenProfile && vbcLocalization('vbc_invalid_open_profile')}
      linkButtonOnPress={onOpenProfile}
    >
      {visible && (
        <VbcAnalyticsPixel
          trackName="vbc_profile_restriction"
          attributes={{ restrictionType: type }}
        />
      )}
      <RivuzeText>{vbcLocalization(`vbc_invalid_${type}_body`)}</RivuzeText>
    </RivuzeBottomSheetContent>
  );
}

const styles = StyleSheet.create({
  choice: { gap: rivuzeSpacing.medium, margin: rivuzeSpacing.small, marginTop: 0 },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
});
