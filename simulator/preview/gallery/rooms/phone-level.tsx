/*
 * Shows the phone-level display twice: as the full positioning step, and as the bare drawing at
 * fixed pitches. The positioning step is mounted until it reports completion or a skip. The button
 * below it restores the starting state, which mounts the step afresh.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DevicePositioning, PhoneLevel } from '#ui/phone-level';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { rivuzeColorsV2 } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * Shared by both sections. By size, the three sample pitches fall on either side of the band and
 * in it: 5 is below 15, 20 lies between 15 and 25, and 50 is above 25.
 */
const BAND = { minimumAngle: 15, maximumAngle: 25 };

export default function PhoneLevelRoom() {
  const [outcome, setOutcome] = useState('');

  return (
    <>
      <Section title="DevicePositioning" note="The panel's “Camera” tilts the phone.">
        <Example fullWidth>
          <View style={[styles.camera, styles.whole]}>
            {outcome === '' && (
              <DevicePositioning
                {...BAND}
                onAlignmentComplete={() => setOutcome('The phone is level.')}
                onSkip={() => setOutcome('Without a level.')}
              />
            )}
          </View>
        </Example>
        <Row>
          <RivuzeSecondaryButton size="small" title="Again" onPress={() => setOutcome('')} />
        </Row>
      </Section>

      <Section title="PhoneLevel">
        <Row>
          {[-5, -20, -50].map((pitch) => (
            <View key={pitch} style={[styles.camera, styles.small]}>
              <PhoneLevel {...BAND} pitch={pitch} />
            </View>
          ))}
        </Row>
      </Section>
    </>
  );
}

/**
 * Both views take the dark ground from camera and add a size. The constant may stand below the
 * component because it is read on rendering, after the module has loaded.
 */
const styles = StyleSheet.create({
  camera: { backgroundColor: rivuzeColorsV2.core600 },
  whole: { height: 640 },
  small: { width: 90, height: 190 },
});
