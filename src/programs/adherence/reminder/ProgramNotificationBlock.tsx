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
  /** The catalog's reminder. Without it, the program has none. */
  adherenceReminder: ProgramDetailComponents['adherenceReminder'];
  /** The person's own settings, if there are any. Draw the block only after they were read. */
  userExperimentAdherenceReminderSettings?: AdherenceReminderSettings;
  userExperimentInstanceId: string;
  catalogExperimentId: string;
  catalogExperimentRevisionId: string;
}

const SOURCE = 'RiDezDetailsPageNotificationBlock';

/** Sets the daily reminder of a running program. */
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
    // The notices get their texts from these components, and are planned again when they have been
    // loaded.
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
            // Another program's reminder starts with its own settings.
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
