import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isAndroid } from '#native';
import { ONE_SECOND_MS } from '#platform/utilities';
import { useSafeWindowDimensions } from '#ui/base';
import { successAnimation as SuccessAnimation } from '#ui/icons';
import { RivuzeText, type RivuzeTextHandle } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivitySpinner, calculateColumns } from '../../../parts';
import { vbmL10n } from '../../../strings';
import { count } from '../../shared';

const { getString } = vbmL10n;

const WARNING_AFTER_MS = 30 * ONE_SECOND_MS;

/** Shows while the profile is created. Android phones may take long, and say so. */
export function EnrollmentSpinner() {
  const [isSlow, setIsSlow] = useState(false);
  const warning = useRef<RivuzeTextHandle>(null);

  useEffect(() => {
    if (!isAndroid()) return undefined;
    const timer = setTimeout(() => setIsSlow(true), WARNING_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!isSlow) return;
    count('VoiceIDGenerationWarningMessageShown');
    warning.current?.focusAccessibilityText();
  }, [isSlow]);

  return (
    <View style={styles.middle}>
      <ActivitySpinner />
      <RivuzeText autoAccessibilityFocus style={styles.caption}>
        {getString('enrollment_voice_analyzing')}
      </RivuzeText>
      {isAndroid() && (
        <RivuzeText
          ref={warning}
          aria-hidden={!isSlow}
          style={[styles.warning, !isSlow && styles.unseen]}
        >
          {getString('enrollment_prompt_void_id_generation_warning_message')}
        </RivuzeText>
      )}
    </View>
  );
}

export function EnrollmentSuccess() {
  const { fourColWidth } = calculateColumns(useSafeWindowDimensions().width);
  return (
    <View style={styles.middle}>
      <SuccessAnimation width={fourColWidth} height={fourColWidth} />
      <RivuzeText autoAccessibilityFocus style={styles.caption}>
        {getString('enrollment_voice_id_created')}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.xl,
  },
  caption: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  warning: { textAlign: 'center' },
  unseen: { opacity: 0 },
});
