import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alarmLocalization } from '#bedside/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { logInteraction } from '../formEvents';
import { VideoContent } from './VideoContent';

const VIDEO_MODAL_TEST_IDS = {
  videoContent: 'videoModalVideoContent',
  submitButton: 'videoModalSubmitButton',
} as const;

interface VideoModalProps {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  title: string;
  /** The text under the video. */
  line: string;
  /** Attributes for the event that is logged when the sheet is closed. */
  eventData?: {
    alarmOperationType: string;
    objectNameInfix: string;
    eventDescriptionInfix: string;
  };
}

const STOPPED = { isPlaying: false, isPlayedByCustomer: false };

/** A sheet with a video. */
export function VideoModal({ visible, setVisible, title, line, eventData }: VideoModalProps) {
  const [playback, setPlayback] = useState(STOPPED);
  const buttonText = alarmLocalization.getString('confirmation_button_text');

  function close(touched: string) {
    if (eventData) {
      const { alarmOperationType, objectNameInfix, eventDescriptionInfix } = eventData;
      logInteraction({
        eventDescription: `User dismisses ${eventDescriptionInfix} Video Info Modal`,
        objectName: `${alarmOperationType}-${objectNameInfix}-video-info-close`,
        objectType: 'BUTTON',
        objectValue: touched,
        horizontalContainerName: touched,
        eventAction: 'TAP',
        isSetting: '0',
      });
    }
    setPlayback(STOPPED);
    setVisible(false);
  }

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={() => close('x')}
      headline={title}
      ctaButtonText={buttonText}
      ctaButtonOnPress={() => close(buttonText)}
      ctaButtonTestId={VIDEO_MODAL_TEST_IDS.submitButton}
    >
      <View testID={VIDEO_MODAL_TEST_IDS.videoContent} style={styles.content}>
        <VideoContent
          title={title}
          isVideoPaused={!playback.isPlaying}
          isPlayedByCustomer={playback.isPlayedByCustomer}
          onPlayToggled={(wasPaused) =>
            setPlayback({ isPlaying: wasPaused, isPlayedByCustomer: true })
          }
          onPlaybackEnd={() => setPlayback(STOPPED)}
        />
        <RivuzeText>{line}</RivuzeText>
      </View>
    </RivuzeBottomSheetContent>
  );
}

const styles = StyleSheet.create({ content: { gap: rivuzeSpacing.base } });
