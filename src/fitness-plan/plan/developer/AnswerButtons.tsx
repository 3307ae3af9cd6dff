import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { describeError } from '#platform/utilities';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

interface AnswerButtonsProps {
  /** The functions that the buttons call, by the buttons' titles. */
  questions: Readonly<Record<string, () => unknown>>;
  /** The buttons' test ids, in the order of `questions`. */
  testIDs?: readonly string[];
}

/** Shows buttons, with the latest one's answer or error below them. */
export function AnswerButtons({ questions, testIDs }: AnswerButtonsProps) {
  const [latest, setLatest] = useState<{ title: string; text: string }>();

  async function ask(title: string, question: () => unknown): Promise<void> {
    setLatest({ title, text: '…' });
    // A late answer doesn't take the place of a newer one.
    const show = (text: string) =>
      setLatest((now) => (now?.title === title ? { title, text } : now));
    try {
      show(JSON.stringify(await question(), null, 2) ?? 'done');
    } catch (error) {
      show(describeError(error));
    }
  }

  return (
    <View style={styles.buttons}>
      {Object.entries(questions).map(([title, question], index) => (
        <RivuzeDefaultButton
          key={title}
          testID={testIDs?.[index]}
          title={title}
          onPress={() => void ask(title, question)}
        />
      ))}
      {latest && <RivuzeText aria-live="polite">{`${latest.title}: ${latest.text}`}</RivuzeText>}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: rivuzeSpacing.small },
});
