import { StyleSheet, View } from 'react-native';

import { alarmLocalization } from '#bedside/strings';
import { BedsideDevicePicture, ErrorPicture, NetworkOfflinePicture } from '#ui/icons';
import { ErrorMessage, type NetworkErrorType } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { LoadingRows } from '../LoadingRows';

const { getString } = alarmLocalization;

const ERRORS = {
  GenericError: {
    picture: ErrorPicture,
    title: 'alarms_home_page_generic_error_title',
    text: 'alarms_home_page_generic_error_text',
  },
  ConnectionError: {
    picture: NetworkOfflinePicture,
    title: 'alarms_home_page_connection_error_title',
    text: 'alarms_home_page_connection_error_text',
  },
} as const;

interface AlarmsUnknownProps {
  /** Nothing while they are on their way. */
  errorType: NetworkErrorType | undefined;
  onTryAgain: () => void;
}

/** In the place of a list that nobody knows yet. */
export function AlarmsUnknown({ errorType, onTryAgain }: AlarmsUnknownProps) {
  if (!errorType) return <LoadingRows count={3} />;

  const { picture, title, text } = ERRORS[errorType];
  return (
    <ErrorMessage
      picture={picture}
      title={getString(title)}
      message={getString(text)}
      onTryAgain={onTryAgain}
    />
  );
}

export function NoAlarms() {
  return (
    <View style={styles.empty}>
      <BedsideDevicePicture style={styles.picture} />
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {getString('alarms_home_page_empty_title')}
      </RivuzeText>
      <RivuzeText style={styles.text}>{getString('alarms_home_page_empty_text')}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.outsideGutter,
  },
  picture: { marginBottom: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
