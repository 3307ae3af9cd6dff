import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { ACTIVITY_SESSION_DETAILS_SUBTYPES } from '#activity/data';
import { mapSessionSubtypeToDarkThumbnail, mapSessionSubtypeToThumbnail } from '#activity/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Section } from '../parts';

const TYPES = [...ACTIVITY_SESSION_DETAILS_SUBTYPES, 'Other', null] as const;

const GROUNDS = [
  { title: 'Light', pictureOf: mapSessionSubtypeToThumbnail, isDark: false },
  { title: 'Dark', pictureOf: mapSessionSubtypeToDarkThumbnail, isDark: true },
];

export default function WorkoutThumbnails() {
  return GROUNDS.map(({ title, pictureOf, isDark }) => (
    <Section key={title} title={title}>
      <View style={[styles.shelf, isDark && styles.dark]}>
        {TYPES.map((type) => (
          <View key={type} style={styles.place}>
            {createElement(pictureOf(type))}
            <RivuzeText numberOfLines={1} style={[styles.name, isDark && styles.onDark]}>
              {type ?? 'Unknown'}
            </RivuzeText>
          </View>
        ))}
      </View>
    </Section>
  ));
}

const styles = StyleSheet.create({
  shelf: { flexDirection: 'row', flexWrap: 'wrap' },
  dark: { backgroundColor: rivuzeColorsV2.coreDark },
  place: { width: '20%', alignItems: 'center', padding: rivuzeSpacing.tiny },
  name: { ...rivuzeFontsV2.tiny, maxWidth: '100%' },
  onDark: { color: rivuzeColorsV2.coreWhite },
});
