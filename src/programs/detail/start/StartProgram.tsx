/*
 * Leads from the start button to a running program. A tap checks the connection and the limit,
 * then asks the parent to open the start sheet or the limit sheet; the button in the start sheet
 * sends the request. The parent owns which sheet is open, while the busy flag and the chosen
 * reminder live here, so the reminder outlasts closing the sheet. The parent hears of the outcome
 * through callbacks.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { isKnownToBeOffline } from '#platform/utilities';
import {
  getLabDomain,
  labDomainDynamicLogEvent,
  sendOfflineToast,
  type AdherenceReminderSettings,
  type ProgramDetailComponents,
} from '#programs/base';
import { ACTIVE_EXPERIMENT_LIMIT, activeExperimentsDao } from '#programs/data';
import { rivuzeSpacing } from '#ui/tokens';

import { CALLER_ID } from '../detailPage';
import { getString } from '../strings';
import { ActiveProgramLimitReachedBottomSheet } from './ActiveProgramLimitReachedBottomSheet';
import { ProgramCTAButton } from './ProgramCTAButton';
import { StartSheet } from './StartSheet';
import { startWithReminder } from './startWithReminder';

export type StartSheetName = 'start' | 'limit';

interface StartProgramProps {
  content: ProgramDetailComponents;
  /** Whether to show the button. If not, an open sheet can still slide out. */
  isOffered: boolean;
  /**
   * Any value other than 'start' or 'limit' leaves both sheets closed.
   */
  openSheet: string | undefined;
  onSheetChange: (sheet: StartSheetName | undefined) => void;
  /**
   * Called before the request is sent, whatever its outcome will be.
   */
  onStarting: () => void;
  /** Called at the end, with the instance's id if the program has started. */
  onEnd: (userExperimentId?: string) => void;
  /**
   * Called just before onEnd, which then gets no id.
   */
  onOutdated: () => void;
}

/**
 * Reads the state at the moment of the call. A list that's still missing counts as 0 programs.
 */
const isFull = () =>
  (getLabDomain().activeUserExperimentWrappers?.length ?? 0) >= ACTIVE_EXPERIMENT_LIMIT;

/**
 * Whether the limit of programs is still reached, as one may have been canceled on another phone.
 */
async function isFullByNow(): Promise<boolean> {
  // Only a full list is refreshed, so that a start below the limit needn't wait for the cloud. If
  // the refresh fails, the error is dropped and the known list decides.
  if (isFull()) await activeExperimentsDao.refreshDataFromCloud(CALLER_ID).catch(() => {});
  return isFull();
}

/** The page's start button, and the sheets that follow. */
export function StartProgram(props: StartProgramProps) {
  const { content, openSheet, onSheetChange } = props;
  const [isBusy, setIsBusy] = useState(false);
  const [reminder, setReminder] = useState<AdherenceReminderSettings>();
  const close = () => onSheetChange(undefined);

  async function open() {
    if (await isKnownToBeOffline()) {
      return sendOfflineToast('NoInternetStartLab');
    }
    const { contentId, revisionId } = content.contentIdentifier;
    void labDomainDynamicLogEvent('INTERACTION', {
      objectName: 'labs_program_start_program_clicked',
      objectType: 'BUTTON',
      objectValue: 'Start program',
      eventAction: 'TAP',
      contentId,
      contentVersionId: revisionId,
      contentType: 'PROGRAM',
      domainName: content.domainId,
    });
    onSheetChange((await isFullByNow()) ? 'limit' : 'start');
  }

  async function start() {
    props.onStarting();
    const outcome = await startWithReminder(content.contentIdentifier, reminder);
    // The service can refuse because of the limit even if the check before the sheet passed. After
    // 'failed', neither branch runs: the sheet stays open with its reminder, for another try.
    if (outcome === 'limit reached') onSheetChange('limit');
    else if (outcome !== 'failed') close();
    if (outcome === 'outdated') props.onOutdated();
    props.onEnd(typeof outcome === 'object' ? outcome.experimentInstanceId : undefined);
  }

  /** Runs one action at a time. */
  async function whileBusy(action: () => Promise<void>) {
    // Both buttons show this flag as loading, during the checks and during the start.
    setIsBusy(true);
    await action();
    setIsBusy(false);
  }

  // The start sheet's button gets the same title as the page's button.
  const title = content.customerTriggeredAction?.label ?? getString('start_button');
  return (
    <>
      {props.isOffered && (
        <ProgramCTAButton
          testID="start-experiment-button"
          title={title}
          isLoading={isBusy}
          onPress={() => void whileBusy(open)}
          buttonViewStyle={styles.button}
        />
      )}
      <StartSheet
        isVisible={openSheet === 'start'}
        content={content}
        buttonText={title}
        isStarting={isBusy}
        reminder={reminder}
        onReminderChange={setReminder}
        onStart={() => void whileBusy(start)}
        onDismiss={close}
      />
      <ActiveProgramLimitReachedBottomSheet isVisible={openSheet === 'limit'} onDismiss={close} />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.outsideGutter,
  },
});
