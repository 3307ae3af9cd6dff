import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BedtimeTimeWindowInfoModal } from '#bedside/alarm-form';
import { alarmLocalization } from '#bedside/strings';
import { isAndroid } from '#native';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeTimePicker } from '#ui/pickers';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { formatTime } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Explanation } from './Explanation';

const { getString } = alarmLocalization;

/** The setting for the usual bedtime, which isn't stored. */
export default function BedtimeSettingsPage() {
  // The time is read in a zone that skips no time of day.
  const [bedtime, setBedtime] = useState(() =>
    DateTime.now().setZone('utc', { keepLocalTime: true }),
  );
  const [isPicking, setIsPicking] = useState(false);
  const [isExplained, setIsExplained] = useState(false);
  const title = getString('bedtime_settings_page_title');

  const picker = (
    <RivuzeTimePicker
      accessibilityLabel={title}
      hour={bedtime.hour}
      minute={bedtime.minute}
      onTimeSelected={(time) => {
        setIsPicking(false);
        setBedtime(bedtime.set(time));
      }}
      onDismiss={() => setIsPicking(false)}
    />
  );

  return (
    <RivuzeNavigationScrollingChildPage title={title} scrollEnabled={false}>
      <Explanation>
        {getString('bedtime_settings_page_description_1')}
        <RivuzeText style={styles.link} onPress={() => setIsExplained(true)}>
          {getString('bedtime_settings_page_description_link')}
        </RivuzeText>
        {getString('bedtime_settings_page_description_2')}
      </Explanation>
      <View style={styles.time}>
        {isAndroid() ? (
          <>
            <RivuzeText style={styles.shown}>{formatTime(bedtime)}</RivuzeText>
            <RivuzeDefaultButton
              testID="EditBedtimeButton"
              title={getString('bedtime_settings_page_edit_bedtime_button_text')}
              onPress={() => setIsPicking(true)}
            />
            {isPicking && picker}
          </>
        ) : (
          picker
        )}
      </View>
      <BedtimeTimeWindowInfoModal isModalVisible={isExplained} showModal={setIsExplained} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  link: { color: rivuzeColorsV2.lightBaseLink, textDecorationLine: 'underline' },
  time: { gap: rivuzeSpacing.large, padding: rivuzeSpacing.outsideGutter },
  shown: { ...rivuzeFontsV2.numberLarge, textAlign: 'center' },
});
