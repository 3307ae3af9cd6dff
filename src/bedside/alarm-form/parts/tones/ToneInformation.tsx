import { useState } from 'react';

import { alarmLocalization } from '#bedside/strings';
import { RivuzeLinkButton } from '#ui/second-generation';

import { InformationSheet } from '../InformationSheet';
import { VideoModal } from '../video/VideoModal';

const { getString } = alarmLocalization;

interface ToneInformationProps {
  isOpen: boolean;
  onClose: () => void;
  alarmOperationType: string;
}

/** Explains the alarm sounds, and leads to a video about them. */
export function ToneInformation({ isOpen, onClose, alarmOperationType }: ToneInformationProps) {
  const [isVideoOpen, setIsVideoOpen] = useState(false);

  return (
    <>
      <InformationSheet
        visible={isOpen}
        onClose={onClose}
        title={getString('alarm_form_tone_info_modal_title')}
        lines={[
          { text: getString('alarm_form_tone_information_line1') },
          { text: getString('alarm_form_tone_information_line2') },
        ]}
      >
        <RivuzeLinkButton
          text={getString('watch_brenna_how_to_video_button_text')}
          onPress={() => {
            onClose();
            setIsVideoOpen(true);
          }}
        />
      </InformationSheet>
      <VideoModal
        visible={isVideoOpen}
        setVisible={setIsVideoOpen}
        title={getString('alarm_form_tone_video_modal_title')}
        line={getString('alarm_form_tone_video_modal_line')}
        eventData={{ alarmOperationType, objectNameInfix: 'tone', eventDescriptionInfix: 'Tone' }}
      />
    </>
  );
}
