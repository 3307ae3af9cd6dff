/*
 * Draws the second-generation design tokens as samples: buttons, colors, fonts and shadows. Apart
 * from the buttons, the sections loop over the token objects, so a new token appears without a
 * change here. Next to its sample, each token shows its value as text, and the color and font
 * sections measure brightness to keep that text readable. The exported list is what the page
 * renders.
 */
import { StyleSheet, View, type TextStyle } from 'react-native';

import {
  RivuzeLinkButton,
  RivuzePrimaryButton,
  RivuzeSecondaryButton,
} from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  preStyleSheetFontStylesV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { isDarkColor } from './isDarkColor';
import { objectToString } from './objectToString';

function ButtonsSection() {
  return (
    <View style={[styles.list, styles.spaced]}>
      <RivuzePrimaryButton title="Primary" />
      <RivuzeSecondaryButton title="Secondary" />
      <RivuzeSecondaryButton title="Small" size="small" />
      <RivuzePrimaryButton title="Disabled" disabled />
      <RivuzeLinkButton text="Link" />
    </View>
  );
}

function ColorSection() {
  return (
    <View style={styles.list}>
      {Object.entries(rivuzeColorsV2).map(([name, backgroundColor]) => {
        // Both texts use this style and so share the row equally. On a dark color they turn light:
        // #16223a has a brightness of about 33, below the limit of 100, while #5497B6 has about
        // 139 and keeps the default ink.
        const ink = [styles.half, isDarkColor(backgroundColor) && styles.lightInk];
        return (
          <View key={name} style={[styles.color, { backgroundColor }]}>
            <RivuzeText numberOfLines={1} style={ink}>
              {name}
            </RivuzeText>
            <RivuzeText style={[ink, styles.mono]}>{backgroundColor}</RivuzeText>
          </View>
        );
      })}
    </View>
  );
}

function FontSection() {
  return (
    <View style={styles.list}>
      {Object.entries<TextStyle>(preStyleSheetFontStylesV2).map(([name, style]) => {
        // A style without a color is judged by the base text color.
        const { color = rivuzeColorsV2.baseText } = style;
        // A color in React Native can also be a platform object, which can't be measured. It
        // counts as not dark, so its sample gets the tinted background, as light text does.
        const isDark = typeof color === 'string' && isDarkColor(color);
        // The second text shows the style on one line, such as {fontSize:14, lineHeight:20}, and
        // can be selected for copying.
        return (
          <View key={name} style={[styles.font, !isDark && styles.tinted]}>
            <RivuzeText style={[style, styles.fontName]}>{name}</RivuzeText>
            <RivuzeText selectable style={[rivuzeFontsV2.tiny, styles.mono]}>
              {objectToString(style, false)}
            </RivuzeText>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The token comes after the box style, so its values win where both set the same one. The value is
 * printed over several lines, indented by two spaces.
 */
function ShadowSection() {
  return (
    <View style={styles.shadows}>
      {Object.entries(rivuzeShadowsV2).map(([name, shadow]) => (
        <View key={name} style={[styles.shadow, shadow]}>
          <RivuzeText style={styles.mono}>
            {name}: {objectToString(shadow, true)}
          </RivuzeText>
        </View>
      ))}
    </View>
  );
}

/**
 * The name is both the label and the React key, so it must be unique.
 */
export const sections = [
  { name: 'Buttons', Component: ButtonsSection },
  { name: 'Color', Component: ColorSection },
  { name: 'Font', Component: FontSection },
  { name: 'Shadow', Component: ShadowSection },
];

const styles = StyleSheet.create({
  list: { margin: rivuzeSpacing.medium },
  spaced: { gap: rivuzeSpacing.base },
  mono: { fontFamily: fontsV2.orlenMono.regular },
  color: {
    flexDirection: 'row',
    alignItems: 'center',
    height: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.small,
  },
  half: { ...rivuzeFontsV2.small, flex: 1 },
  lightInk: { color: rivuzeColorsV2.lightText },
  font: {
    gap: rivuzeSpacing.tiny,
    padding: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.small,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core400,
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  tinted: { backgroundColor: rivuzeColorsV2.alternateBackground },
  fontName: { borderBottomWidth: 1, borderBottomColor: rivuzeColorsV2.core400 },
  shadows: { alignItems: 'center', margin: rivuzeSpacing.large },
  shadow: {
    alignItems: 'center',
    padding: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.large,
    borderRadius: 12,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
