/*
 * Lets people choose the wrist for their band from two cards that act as one radio group. The
 * selection starts from the staged wrist and is held locally once a card is pressed. The button
 * saves it to the onboarding profile and opens the page that explains how to put the band on.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { getTwoWordDeviceNameSubstitution } from '#connectivity/devices';
import { navigate } from '#core/navigation';
import { OobeNextButton, OOBEPageContainer } from '#onboarding/frame';
import { logFailure, saveOobeProfileField } from '#onboarding/progress';
import { extendsBaseProps } from '#ui/base';
import { RivuzeRadioButton } from '#ui/buttons';
import { ScaleToFillHorizontally, WristPicture } from '#ui/devices';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { useBandModel } from '../useBandModel';
import { useStagedWrist, type Wrist } from './useStagedWrist';

const LABELS = { Left: 'oobe_wrist_left', Right: 'oobe_wrist_right' } as const;

/**
 * Both cards get the same `chosen`, and each compares it with its own wrist, so exactly one is
 * checked.
 */
interface WristChoiceProps {
  wrist: Wrist;
  chosen: Wrist;
  onChoose: (wrist: Wrist) => void;
}

function WristChoice({ wrist, chosen, onChoose }: WristChoiceProps) {
  const model = useBandModel();
  // Serves as the visible text and as the accessible name, by which the tests find the card.
  const label = getString(LABELS[wrist]);
  const isChosen = wrist === chosen;

  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'radio', accessibilityLabel: label })}
      aria-checked={isChosen}
      onPress={() => onChoose(wrist)}
      style={({ pressed }) => [styles.card, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      <ScaleToFillHorizontally aspectRatio={1}>
        <WristPicture wrist={wrist} model={model} width="100%" height="100%" />
      </ScaleToFillHorizontally>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <RivuzeRadioButton selected={isChosen} />
    </Pressable>
  );
}

export function WristSelectionView() {
  const deviceName = getTwoWordDeviceNameSubstitution(useBandModel());
  const staged = useStagedWrist();
  const [picked, choose] = useState<Wrist>();
  // `picked` stays undefined until a card is pressed, so a wrist that's read late from the profile
  // still moves the selection. With nothing staged it's Left; once the profile says Right it's
  // Right; after a press on Left it stays Left, whatever is staged.
  const chosen = picked ?? staged;

  function next() {
    // Saves the wrist even if no card was pressed, and then marks it as 'accepted' instead of
    // 'given'. That includes the Left shown when nothing is known.
    saveOobeProfileField('rosselWrist', chosen, picked ? 'given' : 'accepted').catch(
      logFailure('Storing the wrist'),
    );
    // Doesn't wait for the save, so slow or failing storage doesn't hold people up here. A failure
    // is logged.
    navigate('WristEducation');
  }

  return (
    <OOBEPageContainer
      title={getString('oobe_wrist_selection_title')}
      description={getString('oobe_wrist_selection_description', deviceName)}
      renderFooter={() => <OobeNextButton onPress={next} />}
    >
      <View role="radiogroup" style={styles.choices}>
        <WristChoice wrist="Left" chosen={chosen} onChoose={choose} />
        <WristChoice wrist="Right" chosen={chosen} onChoose={choose} />
      </View>
    </OOBEPageContainer>
  );
}

/**
 * `chosen` changes only the border and `pressed` only the background, so a chosen card that's
 * being pressed shows both.
 */
const styles = StyleSheet.create({
  choices: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.base,
    borderWidth: rivuzeSpacing.micro,
    borderColor: rivuzeColorsV2.core300,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  chosen: { borderColor: rivuzeColorsV2.brand600 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  label: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText, textAlign: 'center' },
});
