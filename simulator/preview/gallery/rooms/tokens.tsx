import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  colorTokens,
  cornerRadius,
  derivativeColors,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
  subjectColors,
} from '#ui/tokens';

import { Example, Row, Section } from '../parts';

type Colors = [name: string, color: string][];

const RAMP = /^(brand|core|desert|tropical|alpine|space|ocean|earth)(\d+)$/;

const ramps = new Map<string, Colors>();
const singleColors: Colors = [];
for (const [name, color] of Object.entries(colorTokens)) {
  const [, ramp, step] = RAMP.exec(name) ?? [];
  if (ramp && step) ramps.set(ramp, [...(ramps.get(ramp) ?? []), [step, color]]);
  else singleColors.push([name, color]);
}

function Ramp({ steps }: { steps: Colors }) {
  return (
    <View style={styles.ramp}>
      {steps.map(([step, backgroundColor]) => (
        <View key={step} style={styles.step}>
          <View style={[styles.swatch, { backgroundColor }]} />
          <RivuzeText style={styles.name}>{step}</RivuzeText>
        </View>
      ))}
    </View>
  );
}

function NamedColors({ colors }: { colors: Colors }) {
  return (
    <Example>
      {colors.map(([name, backgroundColor]) => (
        <Row key={name}>
          <View style={[styles.swatch, styles.dot, { backgroundColor }]} />
          <RivuzeText style={styles.name}>{name}</RivuzeText>
        </Row>
      ))}
    </Example>
  );
}

export default function Tokens() {
  return (
    <>
      <Section title="Palette" note="Green belongs to the application: titles and actions.">
        {[...ramps].map(([ramp, steps]) => (
          <Example key={ramp} label={ramp}>
            <Ramp steps={steps} />
          </Example>
        ))}
        <NamedColors colors={singleColors} />
      </Section>

      <Section title="Subjects" note="For icons, charts and pictures, never for texts or buttons.">
        <NamedColors colors={Object.entries(subjectColors)} />
      </Section>

      <Section title="Colours by purpose">
        <NamedColors colors={Object.entries(derivativeColors)} />
      </Section>

      <Section title="Spacing">
        <Example>
          {Object.entries(rivuzeSpacing).map(([name, width]) => (
            <Row key={name}>
              <View style={styles.barColumn}>
                <View style={[styles.bar, { width }]} />
              </View>
              <RivuzeText style={styles.name}>
                {name} {width}
              </RivuzeText>
            </Row>
          ))}
        </Example>
      </Section>

      <Section title="Shadows" note="100 for what rests, 200 for what can be swiped or opened.">
        <Example tinted>
          <Row>
            {Object.entries(rivuzeShadowsV2).map(([name, shadow]) => (
              <View key={name} style={[styles.tile, shadow]}>
                <RivuzeText style={styles.name}>{name}</RivuzeText>
              </View>
            ))}
          </Row>
        </Example>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  name: { ...rivuzeFontsV2.graphTiny, color: rivuzeColorsV2.core800 },
  swatch: {
    width: '90%',
    height: rivuzeSpacing.large,
    borderRadius: cornerRadius,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core300,
  },
  ramp: { flexDirection: 'row', flexWrap: 'wrap', rowGap: rivuzeSpacing.small },
  step: { width: '10%', alignItems: 'center', gap: rivuzeSpacing.tiny },
  dot: { width: rivuzeSpacing.medium, height: rivuzeSpacing.medium },
  barColumn: { width: rivuzeSpacing.huge },
  bar: { height: rivuzeSpacing.small, backgroundColor: rivuzeColorsV2.brand400 },
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: rivuzeSpacing.medium,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
