// The building blocks of the guide's sections.

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { testProps } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { RivuzeSectionHeaderShaded } from '#ui/headers';
import type { Picture } from '#ui/icons';
import type { StringKeyOf } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const { getString } = bedsideLocalization;

export type GuideText = StringKeyOf<typeof bedsideLocalization.getString>;

/** A section with a colored title and its content. */
export function GuideSectionBody({ title, children }: { title: GuideText; children: ReactNode }) {
  return (
    <>
      <RivuzeSectionHeaderShaded title={getString(title)} />
      <View style={guideStyles.section}>{children}</View>
    </>
  );
}

export function Paragraphs({ texts }: { texts: readonly GuideText[] }) {
  return texts.map((text) => <RivuzeText key={text}>{getString(text)}</RivuzeText>);
}

interface IllustrationProps {
  picture: Picture;
  /**
   * The picture's description. Without one, screen readers skip it, because the text beside it says
   * the same.
   */
  label?: GuideText;
}

export function Illustration({ picture: Drawing, label }: IllustrationProps) {
  return (
    <View style={styles.illustration}>
      <Drawing accessibilityLabel={label && getString(label)} />
    </View>
  );
}

interface NumberedListItem {
  /** The key of the row's text. */
  key: GuideText;
  index: number;
}

export function NumberedLines({ texts }: { texts: readonly GuideText[] }) {
  const items = texts.map((key, position): NumberedListItem => ({ key, index: position + 1 }));
  return (
    <View role="list" style={styles.lines}>
      {items.map(({ key, index }) => (
        <View key={key} role="listitem" style={styles.line}>
          <RivuzeText>{`${index}.`}</RivuzeText>
          <RivuzeText style={styles.lineText}>{getString(key)}</RivuzeText>
        </View>
      ))}
    </View>
  );
}

/** One of several topics in a section. */
export function Topic({ heading, children }: { heading: GuideText; children: ReactNode }) {
  return (
    <View style={guideStyles.topic}>
      <RivuzeText role="heading" aria-level={3} style={styles.heading}>
        {getString(heading)}
      </RivuzeText>
      {children}
    </View>
  );
}

/** A text beside pictures. Its parts form one paragraph. */
export function TextBesidePictures(props: {
  texts: readonly GuideText[];
  pictures: readonly Picture[];
}) {
  return (
    <View style={styles.row}>
      <RivuzeText style={styles.besidePictures}>
        {props.texts.map((text) => getString(text)).join('')}
      </RivuzeText>
      <View style={styles.pictures}>
        {props.pictures.map((Drawing, place) => (
          <Drawing key={place} width={CLOCK_WIDTH} />
        ))}
      </View>
    </View>
  );
}

export function Emphasized({ text }: { text: GuideText }) {
  return <RivuzeText style={styles.emphasized}>{getString(text)}</RivuzeText>;
}

interface LinkInTextProps {
  text: GuideText;
  testID: string;
  onPress: () => void;
}

/** A link within a paragraph. */
export function LinkInText({ text, testID, onPress }: LinkInTextProps) {
  return (
    <RivuzeText {...testProps(testID)} onPress={onPress} style={styles.link}>
      {getString(text)}
    </RivuzeText>
  );
}

const CLOCK_WIDTH = 108;

export const guideStyles = StyleSheet.create({
  section: { padding: rivuzeSpacing.outsideGutter, gap: rivuzeSpacing.base },
  topic: { gap: rivuzeSpacing.small, marginBottom: rivuzeSpacing.base },
});

const styles = StyleSheet.create({
  illustration: { alignItems: 'center' },
  lines: { gap: rivuzeSpacing.small },
  line: { flexDirection: 'row', gap: rivuzeSpacing.small },
  lineText: { flex: 1 },
  heading: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  besidePictures: { flex: 1 },
  pictures: { gap: rivuzeSpacing.small },
  emphasized: { ...rivuzeFontsV2.h5 },
  link: { color: rivuzeColorsV2.lightBaseLink, textDecorationLine: 'underline' },
});
