// What stands in the sheets that explain a missing night. Whoever shows one owns the sheet around it.

import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { isAndroid } from '#native';
import { buildSettings } from '#platform/utilities';
import { getSurveyHost } from '#settings/survey-cookies';
import { RivuzeButtonStacked } from '#ui/buttons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization, type SleepStringKey } from '../../strings';

const { getString } = sleepLocalization;

interface HelpSheetProps {
  /**
   * Called by both buttons. A sheet only reports the press and leaves the hiding to its owner.
   */
  onClose: () => void;
}

/**
 * These are names of build settings, not the workflow ids themselves. The ids are looked up when
 * the link is pressed.
 */
const SURVEY_WORKFLOWS = {
  band: { android: 'sleepBandHelpAndroidId', ios: 'sleepBandHelpIosId' },
  bedside: { android: 'sleepBedsideHelpAndroidId', ios: 'sleepBedsideHelpIosId' },
} as const;

/**
 * Chooses by device and platform: for a band on Android it reads `sleepBandHelpAndroidId`, and
 * that setting's value becomes the last part of the path.
 */
function openSurvey(device: keyof typeof SURVEY_WORKFLOWS) {
  const { android, ios } = SURVEY_WORKFLOWS[device];
  const workflow = buildSettings.get(isAndroid() ? android : ios);
  // The id fills a single path segment, so it is encoded: a slash or question mark in it would
  // otherwise change the address.
  navigate('SettingsHelpPage', {
    customPallikUrl: `https://${getSurveyHost()}/csad/workflow/${encodeURIComponent(workflow)}`,
  });
}

interface HelpProps extends HelpSheetProps {
  title: SleepStringKey;
  introduction: SleepStringKey;
  device: keyof typeof SURVEY_WORKFLOWS;
  /** The beginning of the keys of three texts. */
  points?: 'sleep_incomplete_hypnogram_bedside_reason' | 'sleep_nodata_bedside_desc';
  /**
   * Keeps the buttons of two sheets apart: "-incomplete-hypnogram" gives
   * `sleep-simplified-help-close-incomplete-hypnogram`.
   */
  testIdSuffix?: string;
}

/**
 * The frame that the sheets below share. Points and children are both optional and stand between
 * the introduction and the buttons. A `points` key is completed with `_1`, `_2` and `_3`, so all
 * three texts must exist.
 */
function Help({ points, testIdSuffix = '', onClose, ...props }: PropsWithChildren<HelpProps>) {
  return (
    <View style={styles.sheet}>
      <RivuzeText role="heading" style={styles.title}>
        {getString(props.title)}
      </RivuzeText>
      <RivuzeText>{getString(props.introduction)}</RivuzeText>
      {points && (
        <RivuzeNumberedList
          texts={([1, 2, 3] as const).map((point) => getString(`${points}_${point}`))}
        />
      )}
      {props.children}
      <RivuzeButtonStacked
        actionText={getString('sleep_simplified_help_close')}
        actionTestId={`sleep-simplified-help-close${testIdSuffix}`}
        actionOnPress={onClose}
        linkText={getString('sleep_simplified_help_more')}
        linkTestId={`sleep-simplified-help-more${testIdSuffix}`}
        linkOnPress={() => {
          // Tells the owner to close before the navigation starts. Without this call, nothing here
          // would take the sheet away when the survey opens.
          onClose();
          openSurvey(props.device);
        }}
        style={styles.buttons}
      />
    </View>
  );
}

/**
 * The middle parts of text keys: `battery` stands for `sleep_simplified_help_battery_title` and
 * `sleep_simplified_help_battery_desc`. A new reason needs both texts, and the order here is the
 * order on the sheet.
 */
const REASONS = ['wear_quality', 'battery', 'motion', 'short'] as const;

/**
 * Gives its reasons as children, because each has a title and a text, while a numbered point has
 * one text.
 */
export function HelpSheetContentBand({ onClose }: HelpSheetProps) {
  return (
    <Help
      title="sleep_simplified_help_title"
      introduction="sleep_simplified_help_title_desc"
      device="band"
      onClose={onClose}
    >
      {REASONS.map((reason) => (
        <View key={reason}>
          <RivuzeText style={styles.reason}>
            {getString(`sleep_simplified_help_${reason}_title`)}
          </RivuzeText>
          <RivuzeText>{getString(`sleep_simplified_help_${reason}_desc`)}</RivuzeText>
        </View>
      ))}
    </Help>
  );
}

export function HelpSheetContentBedsideNoData({ onClose }: HelpSheetProps) {
  return (
    <Help
      title="sleep_simplified_help_title"
      introduction="sleep_nodata_bedside_help_title_desc"
      points="sleep_nodata_bedside_desc"
      device="bedside"
      onClose={onClose}
    />
  );
}

/**
 * Leads to the same survey as the other bedside sheet, since both pass the same device.
 */
export function HelpSheetContentBedsideIncompleteHypnogram({ onClose }: HelpSheetProps) {
  return (
    <Help
      title="sleep_incomplete_hypnogram_bedside_card_title"
      introduction="sleep_incomplete_hypnogram_bedside_card_title_desc"
      points="sleep_incomplete_hypnogram_bedside_reason"
      device="bedside"
      testIdSuffix="-incomplete-hypnogram"
      onClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { gap: rivuzeSpacing.base, marginHorizontal: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText },
  reason: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brandText },
  buttons: { marginBottom: 0 },
});
