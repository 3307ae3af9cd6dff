/*
 * Sorts a record of picture components onto titled shelves and draws each one with its name
 * beneath. For each shelf, the picture names are tested against the shelves in order, and a
 * picture is drawn only where the first match is the shelf at hand. So the order of the shelves
 * matters, and a name that no pattern fits is not drawn at all.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Section } from './parts';

interface Shelf {
  /**
   * Doubles as the React key of the section, so two shelves may not share a title.
   */
  title: string;
  /** The pictures for this shelf. Each stands on the first shelf that its name fits. */
  names: RegExp;
  /**
   * Share of the shelf's width for one picture with its name: at '20%', five stand side by side
   * before the shelf wraps.
   */
  place: `${number}%`;
  /**
   * When left out, the picture gets no width prop at all, not even an undefined one.
   */
  width?: number | '100%';
}

interface PictureShelvesProps {
  pictures: Record<string, ComponentType<{ width?: number | '100%' }>>;
  /**
   * The patterns must have no g or y flag: with one, test() remembers its position between calls
   * and could miss names.
   */
  shelves: readonly Shelf[];
  /** Pictures that are only visible on a dark ground. */
  needDark?: RegExp;
}

/** All pictures of a room, with their names. */
export function PictureShelves({ pictures, shelves, needDark }: PictureShelvesProps) {
  return shelves.map((shelf) => (
    <Section key={shelf.title} title={shelf.title}>
      <View style={styles.shelf}>
        {Object.entries(pictures)
          .filter(([name]) => shelves.find(({ names }) => names.test(name)) === shelf)
          .map(([name, Picture]) => (
            <View key={name} style={[styles.place, { width: shelf.place }]}>
              <View
                style={[shelf.width === '100%' && styles.wide, needDark?.test(name) && styles.dark]}
              >
                <Picture {...(shelf.width !== undefined && { width: shelf.width })} />
              </View>
              <RivuzeText numberOfLines={1} style={styles.name}>
                {name}
              </RivuzeText>
            </View>
          ))}
      </View>
    </Section>
  ));
}

const styles = StyleSheet.create({
  shelf: { flexDirection: 'row', flexWrap: 'wrap' },
  place: { alignItems: 'center', padding: rivuzeSpacing.tiny },
  wide: { width: '100%' },
  dark: { borderRadius: cornerRadius, backgroundColor: rivuzeColorsV2.coreDark },
  name: { ...rivuzeFontsV2.tiny, maxWidth: '100%' },
});
