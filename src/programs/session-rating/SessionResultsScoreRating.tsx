import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { getString, labPlatformDynamicLogEvent } from '#programs/base';
import { extendsBaseProps } from '#ui/base';
import { IcoThumbsDown, IcoThumbsUp } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface SessionResultsScoreRatingProps {
  /** The content id of the session. Null if it isn't from the catalog. */
  contentId: string | null;
}

const BUTTON_SIZE = 55;

/** The choices. Each has its own name as the event. */
const CHOICES = [
  {
    choice: 'labs_session_results_thumb_up',
    labelKey: 'ridez_session_results_score_rating_thumb_up',
    testID: 'session-results-score-thumb-up-id',
    Thumb: IcoThumbsUp,
  },
  {
    choice: 'labs_session_results_thumb_down',
    labelKey: 'ridez_session_results_score_rating_thumb_down',
    testID: 'session-results-score-thumb-down-id',
    Thumb: IcoThumbsDown,
  },
] as const;

/** Lets the person rate a session once, with thumbs up or down. */
export function SessionResultsScoreRating({ contentId }: SessionResultsScoreRatingProps) {
  const [chosen, setChosen] = useState<(typeof CHOICES)[number]['choice']>();

  return (
    <View style={styles.band}>
      <RivuzeText style={styles.title}>
        {getString('ridez_session_results_score_rating_title')}
      </RivuzeText>
      <View style={styles.thumbs}>
        {CHOICES.map(({ choice, labelKey, testID, Thumb }) => {
          const isDimmed = contentId === null || (chosen !== undefined && chosen !== choice);
          const isDisabled = contentId === null || chosen !== undefined;

          return (
            <Pressable
              key={choice}
              {...extendsBaseProps({
                accessibilityRole: 'button',
                accessibilityLabel: getString(labelKey),
                testID,
              })}
              accessibilityState={{ disabled: isDisabled, selected: chosen === choice }}
              aria-pressed={chosen === choice}
              disabled={isDisabled}
              onPress={() => {
                void labPlatformDynamicLogEvent(choice, { contentId: contentId ?? '' });
                setChosen(choice);
              }}
              style={[styles.thumb, isDimmed && styles.dimmed]}
            >
              <Thumb />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.medium,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: rivuzeColorsV2.core300,
  },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
  thumbs: { flexDirection: 'row', gap: rivuzeSpacing.medium },
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderWidth: 1,
    borderRadius: BUTTON_SIZE / 2,
    borderColor: rivuzeColorsV2.core400,
  },
  dimmed: { opacity: 0.3 },
});
