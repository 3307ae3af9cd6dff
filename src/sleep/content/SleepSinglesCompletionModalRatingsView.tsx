/*
 * Draws a prompt with two thumbs that act as radio buttons. It keeps no state: a press goes to
 * `onVote`, and once the parent hands the choice back as `vote`, both thumbs are disabled and the
 * other one fades.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { IconVoteDown, IconVoteUp } from '../pictures';
import { sleepLocalization } from '../strings';
import type { Vote } from './analytics';

const { getString } = sleepLocalization;

/**
 * `vote` also builds the test id and the string key: 'up' gives `vote-up` and
 * `singles_static_in_progress_vote_up_accessibility_label`. `as const` keeps the literals, so
 * those keys can be checked by type.
 */
const THUMBS = [
  { vote: 'up', Thumb: IconVoteUp },
  { vote: 'down', Thumb: IconVoteDown },
] as const;

interface RatingsViewProps {
  /** The first vote counts. */
  vote: Vote | undefined;
  onVote: (vote: Vote) => void;
}

/**
 * Renamed to `given`, as the loop below has a `vote` for each thumb.
 */
export function SleepSinglesCompletionModalRatingsView({ vote: given, onVote }: RatingsViewProps) {
  return (
    <View style={styles.row}>
      <RivuzeText style={styles.prompt}>
        {getString('singles_static_in_progress_age_ratings_prompt')}
      </RivuzeText>
      {THUMBS.map(({ vote, Thumb }) => (
        <Pressable
          key={vote}
          testID={`vote-${vote}`}
          role="radio"
          aria-label={getString(`singles_static_in_progress_vote_${vote}_accessibility_label`)}
          aria-checked={vote === given}
          disabled={given !== undefined}
          onPress={() => onVote(vote)}
          style={given && vote !== given && styles.notChosen}
        >
          <Thumb />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.medium,
    padding: rivuzeSpacing.outsideGutter,
  },
  prompt: { ...rivuzeFontsV2.medium, flex: 1 },
  notChosen: { opacity: 0.3 },
});
