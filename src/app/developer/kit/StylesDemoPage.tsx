/*
 * Renders the design tokens as they look on the phone: font faces, text styles and colours, with
 * the second generation ahead of the first. The page walks the token tables with Object.entries
 * and Object.values, so a token added to one of these tables appears without a change here.
 */
import { StyleSheet, View, type TextStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColors,
  rivuzeColorsV2,
  rivuzeFonts,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { DeveloperPage } from '../parts/DeveloperPage';
import { Heading, Note } from '../parts/texts';

/**
 * Draws each style's name in that style, so a row is label and sample at once. The name is also
 * the React key.
 */
function TextStyles({ table }: { table: Record<string, TextStyle> }) {
  return Object.entries(table).map(([name, style]) => (
    <RivuzeText key={name} style={style}>
      {name}
    </RivuzeText>
  ));
}

/**
 * The values must be plain colour strings, as each goes straight into backgroundColor.
 */
function Swatches({ table }: { table: Record<string, string> }) {
  return Object.entries(table).map(([name, backgroundColor]) => (
    <View key={name} style={[styles.swatch, { backgroundColor }]}>
      <RivuzeText style={styles.swatchName}>{name}</RivuzeText>
    </View>
  ));
}

/**
 * The font table has two levels, family and then face. A face's value is a font family name, which
 * is printed in that font and is also the key, so it must be unique within its family.
 */
export default function StylesDemoPage() {
  return (
    <DeveloperPage title="Styles">
      {Object.entries(fontsV2).map(([family, faces]) => (
        <View key={family}>
          <Note>{family}</Note>
          {Object.values(faces).map((fontFamily) => (
            <RivuzeText key={fontFamily} style={[styles.face, { fontFamily }]}>
              {fontFamily}
            </RivuzeText>
          ))}
        </View>
      ))}
      <Heading>Fonts V2</Heading>
      <TextStyles table={rivuzeFontsV2} />
      <Heading>Fonts V1 (deprecated)</Heading>
      <TextStyles table={rivuzeFonts} />
      <Heading>Colors V2</Heading>
      <Swatches table={rivuzeColorsV2} />
      <Heading>Colors V1 (deprecated)</Heading>
      <Swatches table={rivuzeColors} />
    </DeveloperPage>
  );
}

/**
 * The page puts its own fontFamily after the face style, so it replaces any that extraLarge brings
 * along.
 */
const styles = StyleSheet.create({
  face: { ...rivuzeFontsV2.extraLarge, color: rivuzeColorsV2.coreDark },
  swatch: { height: 100, alignItems: 'center', justifyContent: 'center' },
  // The name has its own background, so that it's legible on every color.
  swatchName: { paddingHorizontal: rivuzeSpacing.small, backgroundColor: rivuzeColorsV2.coreWhite },
});
