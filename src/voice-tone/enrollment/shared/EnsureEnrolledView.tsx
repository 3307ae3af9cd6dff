import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { navigate } from '#core/navigation';
import { dispatch, useStoreSelector } from '#core/store';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { mediumText } from '../../parts';
import { VbmVoiceProfile } from '../../pictures';
import { verrinDomainActionCreators } from '../../store';
import { vbmL10n } from '../../strings';

const { getString } = vbmL10n;

interface EnsureEnrolledViewProps {
  children?: ReactNode;
  /** The style until the status is known. */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

function UnenrolledLiveModeView() {
  const hasHistoricalData = useStoreSelector(
    ({ verrinDomain }) => verrinDomain?.sessionHistoryState.hasHistoricalData,
  );

  function enrol() {
    dispatch(verrinDomainActionCreators.setEnrollmentOrigin('LiveMode'));
    if (hasHistoricalData) {
      navigate('VBMReEnrollmentPage', { enrollmentStatus: false, hasVbmSessions: true });
    } else {
      navigate('VbmOobe');
    }
  }

  return (
    <View style={[styles.middle, styles.invitation]}>
      <VbmVoiceProfile />
      <RivuzeText role="heading" style={styles.title}>
        {getString('live_mode_unenrolled_title')}
      </RivuzeText>
      <RivuzeText style={styles.description}>
        {getString('live_mode_unenrolled_description')}
      </RivuzeText>
      <RivuzeButtonTextStandard
        title={getString('live_mode_unenrolled_button')}
        testID="vbm-unenrolled-button"
        onPress={enrol}
        buttonStyle={styles.button}
      />
    </View>
  );
}

/** Shows its content only to people with a voice profile, and all others how to create one. */
export function EnsureEnrolledView({
  children,
  containerStyle,
  textStyle,
}: EnsureEnrolledViewProps) {
  const status =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus) ?? null;

  useEffect(() => {
    if (status === null) void ensureEnrollmentStatusInStatum();
  }, [status]);

  if (status) return children;
  if (status === false) return <UnenrolledLiveModeView />;
  return (
    <View style={[styles.middle, containerStyle]}>
      <RivuzeText style={[mediumText, textStyle]}>
        {getString('vbm_ensure_enrolled_status_checking')}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  invitation: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  description: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
