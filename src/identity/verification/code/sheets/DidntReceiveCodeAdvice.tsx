/*
 * Lays out the advice for a code that hasn't arrived: a note on delays, a list of things to try
 * and, if the caller passes one, a bold warning.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { OtpTexts } from '../../strings';

const ADVICE = [
  OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_CHECK_SPAM,
  OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_CHANGE_DEVICE,
  OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_RESEND_CODE,
];

/**
 * The `!!` below keeps an empty warning from being rendered as bare text in the `View`, which
 * React Native doesn't allow.
 */
export function DidntReceiveCodeAdvice({ finalResendWarning }: { finalResendWarning?: string }) {
  return (
    <View style={styles.advice}>
      <RivuzeText>{OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_OTP_DELAY}</RivuzeText>
      <RivuzeBulletPointList texts={ADVICE} textStyle={styles.point} />
      {!!finalResendWarning && <RivuzeText style={styles.warning}>{finalResendWarning}</RivuzeText>}
    </View>
  );
}

const styles = StyleSheet.create({
  advice: { gap: rivuzeSpacing.small },
  point: { color: rivuzeColorsV2.baseText },
  warning: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.error },
});
