import { Pressable, StyleSheet, View } from 'react-native';

import { openExternalWebContentWithMetrics } from '#platform/usage';
import { buildSettings } from '#platform/utilities';
import type { ScrollingPageListItem } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import {
  capitals,
  fontsV2,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { getString } from './strings';

function openHelpPage(): void {
  openExternalWebContentWithMetrics(
    `${buildSettings.get('customerHelpUrl')}?nodeId=end-of-service`,
  );
}

function SunsetNotice() {
  return (
    <View style={styles.block}>
      <RivuzeText style={styles.text}>
        <RivuzeText style={[styles.text, styles.important]}>
          {getString('sunset_message_important')}
        </RivuzeText>{' '}
        {getString('sunset_message')}
      </RivuzeText>
      <Pressable role="link" onPress={openHelpPage} style={styles.link}>
        <RivuzeText style={[styles.text, styles.underlined]}>
          {getString('sunset_more_info_link')}
        </RivuzeText>
      </Pressable>
    </View>
  );
}

/** The notice of the end of service, for the top of the feed. */
export const SunsetMessage: ScrollingPageListItem = {
  key: 'sunset-message',
  component: SunsetNotice,
};

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.brand700,
  },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.lightText },
  important: { fontFamily: fontsV2.orlen.bold, ...capitals },
  link: { minHeight: minTouchSize, alignSelf: 'flex-start', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
