/*
 * Shows a two-part text at the end of the list. A press logs an event and, if there is an address
 * for the privacy page, opens it in the app's web view.
 */
import { Pressable, StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { usePrivacyFaqUrl } from '#identity/privacy-faq';
import { groceryListPrivacyFaqTapEvent, logNutritionStandardizedEvent } from '#nutrition/base';
import { getString } from '#shopping-list/strings';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const MESSAGING_TEST_ID = 'sayra-list-learn-more';

/** Says that the voice assistant has the same list, and where to read what becomes of the data. */
export function SayraListMessaging() {
  // Can be missing, so the press handler checks it at the time of the press.
  const uri = usePrivacyFaqUrl();

  // The event comes before the check for the address, so it counts presses, not opened pages:
  // without an address the press is logged and nothing else happens.
  function openPrivacyFaq() {
    logNutritionStandardizedEvent(groceryListPrivacyFaqTapEvent);
    if (!uri) return;
    navigate('RivuzeNutritionWebView', {
      title: getString('privacy_faq_title'),
      uri,
      metricName: 'privacyFaq',
    });
  }

  // The whole block takes the press. The inner text has only the look of a link and no handler of
  // its own, so touching the first sentence opens the page too.
  return (
    <Pressable
      testID={MESSAGING_TEST_ID}
      role="button"
      onPress={openPrivacyFaq}
      style={({ pressed }) => [styles.block, pressed && styles.pressed]}
    >
      <RivuzeText style={styles.text}>
        {`${getString('sayra_list_sync_message')} `}
        <RivuzeText style={styles.link}>{getString('sayra_list_privacy_message')}</RivuzeText>
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: {
    minHeight: 40,
    justifyContent: 'center',
    marginVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { opacity: disabledOpacity },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  link: { color: rivuzeColorsV2.brand600, textDecorationLine: 'underline' },
});
