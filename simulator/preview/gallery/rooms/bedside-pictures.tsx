import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import * as pictures from '#bedside/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Section } from '../parts';

/** A picture stands on the first shelf that its name fits. */
const SHELVES = [
  { title: 'Cards', names: /FeedCard$/, place: '50%', width: '100%' },
  { title: 'Icons', names: /Icon|^(Expand|Collapse)Button$/, place: '20%' },
  { title: 'Clocks', names: /^DigitalClock/, place: '33%', width: 88 },
  { title: 'Buttons', names: /^Button|^DeviceOverview$/, place: '50%', width: '100%' },
  { title: 'Places', names: /./, place: '50%', width: '100%' },
] as const;

const all: [string, ComponentType<{ width?: number | '100%' }>][] = Object.entries(pictures);

export default function BedsidePictures() {
  return SHELVES.map((shelf) => (
    <Section key={shelf.title} title={shelf.title}>
      <View style={styles.shelf}>
        {all
          .filter(([name]) => SHELVES.find(({ names }) => names.test(name)) === shelf)
          .map(([name, Picture]) => (
            <View key={name} style={[styles.place, { width: shelf.place }]}>
              <Picture {...('width' in shelf && { width: shelf.width })} />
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
  name: { ...rivuzeFontsV2.tiny, maxWidth: '100%' },
});
