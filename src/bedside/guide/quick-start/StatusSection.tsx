import {
  ButtonFactoryReset,
  DigitalClock15,
  DigitalClockAlarm,
  DigitalClockDash,
  DigitalClockE1,
  DigitalClockE2,
  DigitalClockOffline,
} from '#bedside/pictures';
import { RivuzeText } from '#ui/text';

import { openCustomerSupport, openDeviceSettings, openDeviceSupport } from './actions';
import {
  Emphasized,
  getString,
  GuideSectionBody,
  Illustration,
  LinkInText,
  Paragraphs,
  TextBesidePictures,
  Topic,
} from './parts';

/** Explains the signs on the device's clock, and where to get help. */
export function StatusSection() {
  return (
    <GuideSectionBody title="qsg_divider_status">
      <Topic heading="qsg_heading_device_offline">
        <TextBesidePictures
          texts={['qsg_device_offline_desc_1']}
          pictures={[DigitalClockOffline]}
        />
        <Paragraphs texts={['qsg_device_offline_desc_2']} />
        <Emphasized text="qsg_device_offline_desc_3" />
        <Paragraphs
          texts={[
            'qsg_device_offline_desc_4',
            'qsg_device_offline_desc_5',
            'qsg_device_offline_desc_6',
          ]}
        />
      </Topic>
      <Topic heading="qsg_heading_radar_error">
        <TextBesidePictures texts={['qsg_radar_error_desc_1']} pictures={[DigitalClockE1]} />
        <Paragraphs texts={['qsg_radar_error_desc_2']} />
        <Emphasized text="qsg_radar_error_desc_3" />
        <Paragraphs texts={['qsg_radar_error_desc_4', 'qsg_radar_error_desc_5']} />
      </Topic>
      <Topic heading="qsg_heading_overheat_error">
        <TextBesidePictures texts={['qsg_overheat_error_desc_1']} pictures={[DigitalClockE2]} />
        <Paragraphs texts={['qsg_overheat_error_desc_2', 'qsg_overheat_error_desc_3']} />
      </Topic>
      <Topic heading="qsg_heading_factory_reset">
        <Illustration
          picture={ButtonFactoryReset}
          label="qsg_heading_factory_reset_accessibility_text"
        />
        <TextBesidePictures
          texts={['qsg_factory_reset_desc_1', 'qsg_factory_reset_desc_2']}
          pictures={[DigitalClock15, DigitalClockDash]}
        />
        <Paragraphs
          texts={[
            'qsg_factory_reset_desc_3',
            'qsg_factory_reset_desc_4',
            'qsg_factory_reset_desc_5',
            'qsg_factory_reset_desc_6',
            'qsg_factory_reset_desc_7',
          ]}
        />
      </Topic>
      <Topic heading="qsg_heading_remove_device">
        <Paragraphs
          texts={[
            'qsg_remove_device_desc_1',
            'qsg_remove_device_desc_2',
            'qsg_remove_device_desc_3',
            'qsg_remove_device_desc_4',
          ]}
        />
      </Topic>
      <Topic heading="qsg_heading_alarm_indicator">
        <TextBesidePictures texts={['qsg_alarm_indicator_desc_1']} pictures={[DigitalClockAlarm]} />
        <Paragraphs texts={['qsg_alarm_indicator_desc_2', 'qsg_alarm_indicator_desc_3']} />
      </Topic>
      <Topic heading="qsg_heading_accessibility">
        <RivuzeText>
          {getString('qsg_accessibility_desc_1')}
          <LinkInText
            text="qsg_accessibility_desc_2"
            testID="qsgDeviceSettingsLink"
            onPress={openDeviceSettings}
          />
          {getString('qsg_accessibility_desc_3')}
        </RivuzeText>
      </Topic>
      <Topic heading="qsg_heading_more_help">
        <RivuzeText>
          {getString('qsg_more_help_desc_1')}
          <LinkInText
            text="qsg_more_help_desc_2"
            testID="qsgOrvelSupportLink"
            onPress={openDeviceSupport}
          />
          {getString('qsg_more_help_desc_3')}
          <LinkInText
            text="qsg_more_help_desc_4"
            testID="qsgCustomerSupportLink"
            onPress={openCustomerSupport}
          />
        </RivuzeText>
      </Topic>
    </GuideSectionBody>
  );
}
