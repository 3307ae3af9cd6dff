/*
 * Fills the frame with an icon and a text that fit the cause, and adds a retry button only if the
 * caller passes `onRetry`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useNetworkStatus } from '#platform/utilities';
import { IcoWarning, IcoWifiOffWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getString } from '../strings';
import { frameStyles } from './look';

/** A message that covers a clip which can't be played. */
export function FailureMessage({ onRetry }: { onRetry?: () => void }) {
  // Only an explicit `false` counts as offline. Without a status, or while `isInternetReachable`
  // is null, the general failure text shows, so an unknown connection is never blamed.
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const TroubleIcon = isOffline ? IcoWifiOffWhite : IcoWarning;

  // `centered` is positioned absolutely, so this view takes its size from the parent and has to be
  // rendered inside the clip's frame. The alert role lets a screen reader announce the text when
  // it replaces the controls.
  return (
    <View style={[frameStyles.centered, styles.cover]}>
      <TroubleIcon color={rivuzeColorsV2.coreWhite} />
      <RivuzeText role="alert" style={styles.message}>
        {isOffline ? commonStrings.getString('no_internet_connection') : getString('failed')}
      </RivuzeText>
      {onRetry && (
        <Pressable
          role="button"
          onPress={() => onRetry()}
          style={({ pressed }) => [styles.retry, pressed && styles.pressed]}
        >
          <RivuzeText style={styles.link}>{commonStrings.getString('try_again')}</RivuzeText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    paddingTop: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  message: { marginTop: rivuzeSpacing.small, color: rivuzeColorsV2.lightText, textAlign: 'center' },
  retry: {
    justifyContent: 'center',
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
  },
  pressed: { opacity: disabledOpacity },
  link: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.darkActiveLink },
});
