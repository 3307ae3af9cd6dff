import { StyleSheet, View } from 'react-native';

import { useExpectsBandBiometrics } from '#activity/data';
import { mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { activityLocalization } from '#activity/strings';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectComponentForMireoLite,
} from '#ui/tokens';

const { getString } = activityLocalization;
const SessionEdu = mapSessionSubtypeToThumbnail('Running');

export function ActivityEventEmpty({ onLinkPress }: { onLinkPress: () => void }) {
  const hasBand = useExpectsBandBiometrics();

  return (
    <View style={styles.empty}>
      {selectComponentForMireoLite(null, <SessionEdu height={rivuzeSpacing.xxl} />)}
      <RivuzeText style={styles.text}>
        {getString(
          hasBand
            ? 'session_education_info_carousel'
            : 'session_education_info_carousel_digital_only',
        )}
      </RivuzeText>
      {hasBand && (
        <RivuzeLinkButton
          testID="activity-event-empty"
          size="small"
          text={getString('learn_more')}
          accessibilityLabel={getString('learn_more_accessibility_label')}
          onPress={onLinkPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'flex-start', gap: rivuzeSpacing.small },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
