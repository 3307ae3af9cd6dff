import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

export default function ExampleText({ text }: { text: string }) {
  return <RivuzeText style={styles.text}>{text}</RivuzeText>;
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingVertical: rivuzeSpacing.small },
});
