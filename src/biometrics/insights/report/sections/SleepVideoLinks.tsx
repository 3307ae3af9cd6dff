import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeLinkButton } from '#ui/second-generation';

import type { SleepFilter } from '../records/readers';
import { getString } from '../strings';

const TEXT_BY_TOPIC = new Map<string, Parameters<typeof getString>[0]>([
  ['FALLING_ASLEEP_FASTER', 'weekly_report_sleep_falling_asleep_faster_text'],
  ['STAYING_ASLEEP_LONGER', 'weekly_report_sleep_staying_asleep_longer_text'],
  ['IMPROVE_SLEEP_QUALITY', 'weekly_report_sleep_improve_sleep_quality_text'],
  ['IMPROVE_ROOM_ENVIRONMENT', 'weekly_report_sleep_improve_room_environment_text'],
]);

function VideoLink({ text, filters }: { text: string; filters: SleepFilter[] }) {
  return (
    <RivuzeLinkButton
      isStacked
      accessibilityRole="link"
      // The arrow never stands on a line of its own.
      text={text.replace(/ >$/, '\u00a0>')}
      onPress={() => navigate('MyLabsBrowsePageWrapper', { sleepSingleFilters: filters })}
      containerStyle={styles.link}
      textStyle={styles.text}
    />
  );
}

/**
 * Links to all videos on sleep, and before that to those on the section's topic, if this build
 * knows it.
 */
export function SleepVideoLinks({ filter }: { filter?: SleepFilter }) {
  const topicText = filter && TEXT_BY_TOPIC.get(filter.value);

  return (
    <View>
      {topicText && <VideoLink text={getString(topicText)} filters={[filter]} />}
      <VideoLink text={getString('weekly_report_see_videos_text')} filters={[]} />
    </View>
  );
}

const styles = StyleSheet.create({
  link: { justifyContent: 'flex-start' },
  text: { textAlign: 'left' },
});
