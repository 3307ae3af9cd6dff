/*
 * Lists what the icon module exports, grouped on shelves by name, with each name written below its
 * picture. The helpers are taken out of the exports first, and the rest is matched against the
 * shelves while rendering. A last section draws one icon in seven sizes.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import * as icons from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * Takes out the exports that are not components, since everything left in pictures gets rendered.
 * A new helper in the icon module has to be added here too.
 */
const {
  createPicture: _createPicture,
  drawBand: _drawBand,
  drawBedsideDevice: _drawBedsideDevice,
  importLineIcon: _importLineIcon,
  importSvg: _importSvg,
  pictureTones: _pictureTones,
  wrapSvgWithColor: _wrapSvgWithColor,
  ...pictures
} = icons;

/**
 * Shelves for the icons. A picture stands on the first one that its name fits, so a new one shows
 * up by itself.
 */
const SHELVES = [
  { title: 'Pictures', names: /Picture$|^Oobe/, columns: 2, width: '100%' as const },
  { title: 'Devices for cards', names: /^(Rossel|Qzv|BedsideDevice)Settings/, columns: 3 },
  { title: 'Devices for headers', names: /^Ico(Qzv|Rossel|Bedside)|RedSlash/, columns: 4 },
  { title: 'Batteries', names: /Batt/, columns: 4 },
  { title: 'Moving', names: /Animation$|^ico(Vbm|Domains)/, columns: 4, width: 60 },
  { title: 'Icons', names: /./, columns: 4 },
];

/**
 * Names of pictures that get the dark background, tested apart from the shelves.
 */
const NEEDS_DARK = /White$|^Ico(Play|Pause)$|^ico(Vbm|Domains)/;

/**
 * The widest type that the shelves need: a number, '100%' or no width at all.
 */
const all: [string, ComponentType<{ width?: number | '100%' }>][] = Object.entries(pictures);

/**
 * An icon goes to the first shelf whose pattern fits, so order matters: a name that starts with
 * IcoRossel and contains Batt stands with the header devices, not the batteries. The last pattern
 * fits any name, so none is lost. The zero-width space put between a small letter and a capital or
 * digit lets long names wrap, as in Ico and Calendar.
 */
export default function Icons() {
  return (
    <>
      {SHELVES.map((shelf) => (
        <Section key={shelf.title} title={shelf.title}>
          <View style={styles.shelf}>
            {all
              .filter(([name]) => SHELVES.find(({ names }) => names.test(name)) === shelf)
              .map(([name, Picture]) => (
                <View key={name} style={[styles.place, { width: `${100 / shelf.columns}%` }]}>
                  <View
                    style={[
                      styles.stage,
                      NEEDS_DARK.test(name) && styles.dark,
                      shelf.width === '100%' && styles.wide,
                    ]}
                  >
                    <Picture width={shelf.width} />
                  </View>
                  <RivuzeText style={styles.name}>
                    {name.replaceAll(/(?<=[a-z])(?=[A-Z\d])/g, '\u200b')}
                  </RivuzeText>
                </View>
              ))}
          </View>
        </Section>
      ))}
      <Section title="Sizes" note="The line follows the size.">
        <Example>
          <Row>
            {[12, 16, 20, 24, 32, 48, 96].map((size) => (
              <icons.IcoCalendar key={size} width={size} />
            ))}
          </Row>
        </Example>
      </Section>
    </>
  );
}

/**
 * The shelf sets a gap between rows only. Four places of 25% already fill a row, and a column gap
 * would push the last one down.
 */
const styles = StyleSheet.create({
  shelf: { flexDirection: 'row', flexWrap: 'wrap', rowGap: rivuzeSpacing.small },
  place: { alignItems: 'center', paddingHorizontal: rivuzeSpacing.micro },
  stage: { paddingVertical: rivuzeSpacing.tiny, borderRadius: cornerRadius },
  dark: { paddingHorizontal: rivuzeSpacing.tiny, backgroundColor: rivuzeColorsV2.coreDark },
  wide: { width: '100%', aspectRatio: 4 / 3 },
  name: {
    ...rivuzeFontsV2.tiny,
    maxWidth: '100%',
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
