import { Pressable, StyleSheet, View } from 'react-native';

import { IcoThumbsDown, IcoThumbsUp } from '#ui/icons';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { QuestionText } from './QuestionText';

interface ThumbsUpDownQuestionProps {
  text: string;
  /** The answer, if there is one. */
  isThumbsUp?: boolean;
  /** Called with the new answer. */
  onPress: (isThumbsUp: boolean | undefined) => void;
}

const ICON_SIZE = 40;

const THUMBS = [
  { isUp: true, name: 'Thumbs up', Thumb: IcoThumbsUp },
  { isUp: false, name: 'Thumbs down', Thumb: IcoThumbsDown },
];

export function ThumbsUpDownQuestion({ text, isThumbsUp, onPress }: ThumbsUpDownQuestionProps) {
  return (
    <View style={styles.question}>
      <QuestionText text={text} />
      <View role="group" aria-label={text} style={styles.thumbs}>
        {THUMBS.map(({ isUp, name, Thumb }) => {
          const isChosen = isThumbsUp === isUp;
          return (
            <Pressable
              key={name}
              role="button"
              accessibilityLabel={name}
              accessibilityState={{ selected: isChosen }}
              aria-pressed={isChosen}
              onPress={() => onPress(isChosen ? undefined : isUp)}
              style={styles.thumb}
            >
              <Thumb width={ICON_SIZE} opacity={isThumbsUp === undefined || isChosen ? 1 : 0.5} />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: rivuzeSpacing.small },
  thumbs: { flexDirection: 'row', gap: rivuzeSpacing.medium },
  thumb: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
  },
});
