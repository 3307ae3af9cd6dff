import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Section } from '../parts';

const FAMILIES = [
  { title: 'Headings', names: /^h\d/, sample: 'Tonight' },
  {
    title: 'Body',
    names: /^(tiny|small|base|medium|large|extraLarge|paragraph|label|text)/,
    sample: 'Sleep well',
  },
  { title: 'Capitals', names: /^caps/, sample: 'Settings' },
  { title: 'Links and buttons', names: /^(link|button|filter)/, sample: 'See all' },
  { title: 'Figures', names: /^number/, sample: '112' },
  { title: 'Units', names: /^unit/, sample: 'bpm' },
  { title: 'Charts', names: /^graph/, sample: '11:08 PM' },
  { title: 'Quoted words', names: /^serif/, sample: '“Calm”' },
];

export default function Text() {
  const [isRead, setIsRead] = useState(false);

  return (
    <>
      <Section title="RivuzeText">
        <Example label="Without a style">
          <RivuzeText>Wear your band to bed tonight.</RivuzeText>
        </Example>
        <Example label="Texts in a text, one of them a link">
          <RivuzeText style={styles.paragraph}>
            Your nights are <RivuzeText style={styles.bold}>yours alone</RivuzeText>.{' '}
            <RivuzeText style={styles.link} onPress={() => setIsRead(!isRead)}>
              How we keep them
            </RivuzeText>
            {isRead && ' is told on a page of its own.'}
          </RivuzeText>
        </Example>
        <Example label="Cut after one line">
          <RivuzeText numberOfLines={1} style={rivuzeFontsV2.medium}>
            A week of morning walks, every day a little further than before
          </RivuzeText>
        </Example>
      </Section>

      {FAMILIES.map(({ title, names, sample }) => (
        <Section key={title} title={title}>
          <Example>
            {Object.entries(rivuzeFontsV2)
              .filter(([name]) => names.test(name))
              .map(([name, style]) => (
                <View key={name} style={styles.specimen}>
                  <RivuzeText style={styles.name}>{name}</RivuzeText>
                  <RivuzeText style={[style, styles.sample]}>{sample}</RivuzeText>
                </View>
              ))}
          </Example>
        </Section>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  paragraph: { ...rivuzeFontsV2.paragraphBase, color: rivuzeColorsV2.core800 },
  bold: { fontFamily: fontsV2.orlen.bold },
  link: { color: rivuzeColorsV2.lightBaseLink, textDecorationLine: 'underline' },
  specimen: { flexDirection: 'row', alignItems: 'baseline', gap: rivuzeSpacing.small },
  name: { ...rivuzeFontsV2.graphTiny, width: '42%', color: rivuzeColorsV2.core800 },
  sample: { flex: 1 },
});
