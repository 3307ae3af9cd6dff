import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { directToBLEHelp } from '../directToBLEHelp';
import { getString } from '../strings';

const TOPICS = [
  ['ble_learn_more_how_title', 'ble_learn_more_how_body'],
  ['ble_learn_more_privacy_title', 'ble_privacy_body_1', 'ble_privacy_body_2'],
  ['ble_learn_more_battery_title', 'ble_learn_more_battery_body'],
] as const;

export default function BleBroadcastSettingLearnMorePage() {
  return (
    <RivuzeNavigationScrollingChildPage title={getString('ble_learn_more_title')}>
      <View style={styles.topics}>
        {TOPICS.map(([title, ...paragraphs]) => (
          <View key={title} style={styles.topic}>
            <RivuzeText role="heading" aria-level={2} style={styles.title}>
              {getString(title)}
            </RivuzeText>
            {paragraphs.map((key) => (
              <RivuzeText key={key} style={rivuzeFontsV2.paragraphBase}>
                {getString(key)}
              </RivuzeText>
            ))}
          </View>
        ))}
      </View>
      <View style={styles.help}>
        <RivuzeSecondaryButton
          title={getString('ble_connect_device_get_help')}
          onPress={directToBLEHelp}
        />
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  topics: { flexGrow: 1, gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  topic: { gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  help: { padding: rivuzeSpacing.outsideGutter, paddingTop: 0 },
});
