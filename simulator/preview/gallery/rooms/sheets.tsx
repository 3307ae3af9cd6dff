import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SleepPicture } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import {
  RivuzeBaseModal,
  RivuzeBottomSheet,
  RivuzeBottomSheetContent,
  RivuzeConfirmButtonBottomSheet,
  RivuzeFullScreenModal,
  RivuzeHelpLink,
  RivuzeInvalidInputErrorModal,
  RivuzeNetworkLoadingErrorModal,
  RivuzeNotificationSettingsBottomSheet,
} from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Section } from '../parts';

interface OpenerProps {
  title: string;
  children: (visible: boolean, close: () => void) => ReactNode;
}

function Opener({ title, children }: OpenerProps) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <RivuzeDefaultButton size="medium" title={title} onPress={() => setVisible(true)} />
      {children(visible, () => setVisible(false))}
    </>
  );
}

function OneAfterAnother() {
  const [step, setStep] = useState<'question' | 'answer'>();
  const close = () => setStep(undefined);

  return (
    <>
      <RivuzeDefaultButton size="medium" title="Two in a row" onPress={() => setStep('question')} />
      <RivuzeBottomSheetContent
        visible={step === 'question'}
        onCloseTouch={close}
        headline="Delete this workout?"
        ctaButtonText="Delete"
        ctaButtonOnPress={() => setStep('answer')}
        linkButtonText="Keep it"
        linkButtonOnPress={close}
      >
        Its 26 points will be taken from this week.
      </RivuzeBottomSheetContent>
      <RivuzeConfirmButtonBottomSheet
        displayMessage={step === 'answer'}
        dismissMessage={close}
        confirmMessageTitle="Workout deleted"
        confirmMessageDescription="You have 86 points this week."
        confirmButtonText="Got it"
      />
    </>
  );
}

function raiseToast() {
  toastApi.showToast({
    toastID: 'gallery-sheet',
    toastCategory: 'gallery',
    toastType: 'default',
    text: 'Your band is syncing',
  });
}

const STAGES = Object.entries({
  Awake: 'Everybody wakes several times a night, mostly too briefly to remember it.',
  'Light sleep': 'About half of the night. Your pulse slows down and your muscles let go.',
  'Deep sleep': 'Comes mostly in the first hours. This is when your body repairs itself.',
  REM: 'Comes mostly towards morning. You dream, and your mind sorts the day.',
  Disturbances: 'Noise, light or warmth can lift you out of a stage without waking you.',
  'Your score': 'It weighs how long you slept, how soundly, and the time in each stage.',
});

function Stages() {
  return STAGES.map(([name, text]) => (
    <View key={name} style={styles.stage}>
      <RivuzeText style={rivuzeFontsV2.h5}>{name}</RivuzeText>
      <RivuzeText>{text}</RivuzeText>
    </View>
  ));
}

export default function Sheets() {
  return (
    <>
      <Section title="Messages" note="Cross, back button, Escape or a touch beside it closes one.">
        <OneAfterAnother />
        <Opener title="Must be answered">
          {(visible, close) => (
            <RivuzeBottomSheetContent
              visible={visible}
              dismissible={false}
              headline="Keep your band on its charger until the update is done"
              ctaButtonText="Got it"
              ctaButtonOnPress={close}
            />
          )}
        </Opener>
        <Opener title="Notifications are off">
          {(visible, close) => (
            <RivuzeNotificationSettingsBottomSheet isVisible={visible} onDismissModal={close} />
          )}
        </Opener>
      </Section>

      <Section title="Errors">
        <Opener title="No connection">
          {(visible, close) => (
            <RivuzeNetworkLoadingErrorModal
              visible={visible}
              instructionMessage="Check your internet connection and try again."
              handleClose={close}
              handleRetry={close}
              handleCancel={close}
            />
          )}
        </Opener>
        <Opener title="Invalid input">
          {(visible, close) => (
            <RivuzeInvalidInputErrorModal
              visible={visible}
              title="Check your height"
              instructionMessage="Enter a height between 3 and 8 feet."
              handleClose={close}
            />
          )}
        </Opener>
      </Section>

      <Section title="Free content">
        <RivuzeHelpLink text="What are sleep stages?" title="Sleep stages">
          <Stages />
        </RivuzeHelpLink>
        <Opener title="Title and footer">
          {(visible, close) => (
            <RivuzeBottomSheet
              visible={visible}
              onCloseTouch={close}
              title="Sleep stages"
              footer={
                <RivuzeDefaultButton style="primary" title="Raise a toast" onPress={raiseToast} />
              }
            >
              <Stages />
            </RivuzeBottomSheet>
          )}
        </Opener>
        <Opener title="More than fits">
          {(visible, close) => (
            <RivuzeBaseModal
              type="overflow"
              visible={visible}
              onCloseTouch={close}
              accessibilityLabel="A night in stages"
            >
              <SleepPicture style={styles.picture} />
              <RivuzeText role="heading" style={styles.heading}>
                A night in stages
              </RivuzeText>
              <Stages />
            </RivuzeBaseModal>
          )}
        </Opener>
        <Opener title="Full screen">
          {(visible, close) => (
            <RivuzeFullScreenModal visible={visible} title="Edit workout" onCloseTouch={close}>
              <Section title="Morning run" note="A sheet in here opens over the modal.">
                <OneAfterAnother />
              </Section>
            </RivuzeFullScreenModal>
          )}
        </Opener>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  stage: { marginBottom: rivuzeSpacing.base },
  picture: { alignSelf: 'center' },
  heading: {
    ...rivuzeFontsV2.h3,
    marginVertical: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
});
