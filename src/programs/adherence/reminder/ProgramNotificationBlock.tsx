import { StyleSheet, View } from 'react-native';

import { describeError, Log } from '#platform/utilities';
import {
  getString,
  type AdherenceReminderSettings,
  type ProgramDetailComponents,
} from '#programs/base';
import { activeProgramComponentsDao, setExperimentAdherenceReminderSettings } from '#programs/data';
import { RenderErrorWrapper } from '#programs/page-parts';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { rivuzeSpacing } from '#ui/tokens';

import { ReminderSettingContent } from './ReminderSettingContent';

const programNotificationBlockTestID = 'program-notification-block';

interface ProgramNotificationBlockProps {
  /** Of the catalog. Without it, the program has no reminder. */
  adherenceReminder: ProgramDetailComponents['adherenceReminder'];
  /** Those of the person, if there are any. Draw the block only once they were read. */
  userExperimentAdherenceReminderSettings?: AdherenceReminderSettings;
  userExperimentInstanceId: string;
  catalogExperimentId: string;
  catalogExperimentRevisionId: string;
}

const SOURCE = 'RiDezDetailsPageNotificationBlock';

/** The daily reminder of a program that runs. */
export function ProgramNotificationBlock({
  adherenceReminder,
  userExperimentAdherenceReminderSettings: own,
  userExperimentInstanceId,
  catalogExperimentId,
  catalogExperimentRevisionId,
}: ProgramNotificationBlockProps) {
  if (!adherenceReminder) return null;

  async function save(settings: AdherenceReminderSettings) {
    await setExperimentAdherenceReminderSettings(userExperimentInstanceId, settings);
    // The notices take their texts from there, and are planned again when these have come.
    activeProgramComponentsDao
      .refreshDataFromCloud('detailPageProgram')
      .catch((error: unknown) => Log.error(SOURCE, describeError(error)));
  }

  return (
    <RenderErrorWrapper errorSource={SOURCE} size="Small">
      <View testID={programNotificationBlockTestID}>
        <RivuzeSectionHeaderEmphasized
          title={getString('ridez_detail_section_header_notifications')}
        />
        <View style={styles.content}>
          <ReminderSettingContent
            // Another program's starts anew.
            key={userExperimentInstanceId}
            adherenceReminderSettings={{
              defaultHour: own?.reminderHour ?? adherenceReminder.defaultHour,
              defaultMinute: own?.reminderMinute ?? adherenceReminder.defaultMinute,
            }}
            adherenceReminderEnabled={own?.adherenceReminderEnabled ?? false}
            onNotificationSettingsChanged={save}
            catalogExperimentId={catalogExperimentId}
            catalogExperimentVersionId={catalogExperimentRevisionId}
            displayMode="LinkTimePicker"
          />
        </View>
      </View>
    </RenderErrorWrapper>
  );
}

const styles = StyleSheet.create({ content: { padding: rivuzeSpacing.outsideGutter } });
