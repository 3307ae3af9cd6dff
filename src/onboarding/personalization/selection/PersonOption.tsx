/*
 * Draws one row of the person list as a radio option: a disc with an initial or a plus, the name,
 * and a radio button. It keeps no state; the parent says whether it is chosen and reacts to
 * `onChoose`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { extendsBaseProps } from '#ui/base';
import { RivuzeRadioButton } from '#ui/buttons';
import { IcoAdd } from '#ui/icons';
import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface PersonOptionProps {
  /**
   * Shown in full and also read out as the label of the row.
   */
  name: string;
  /** Whether this is the option for a new person. It shows a plus instead of an initial. */
  isNew?: boolean;
  isChosen: boolean;
  onChoose: () => void;
}

export function PersonOption({ name, isNew, isChosen, onChoose }: PersonOptionProps) {
  // Destructuring takes the first code point, so an emoji isn't cut in half as it could be with
  // `name[0]`. For ' anna' this is 'a', and a blank name gives an empty disc.
  const [initial = ''] = name.trim();

  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'radio', accessibilityLabel: name })}
      aria-checked={isChosen}
      onPress={onChoose}
      style={({ pressed }) => [styles.row, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      <View style={styles.disc}>
        {isNew ? (
          <IcoAdd color={rivuzeColorsV2.brandText} />
        ) : (
          <RivuzeText style={styles.initial}>{capitalizeOnlyFirstLetter(initial)}</RivuzeText>
        )}
      </View>
      <RivuzeText style={styles.name}>{name}</RivuzeText>
      <RivuzeRadioButton selected={isChosen} />
    </Pressable>
  );
}

/**
 * Half of this is the corner radius, which makes the disc a circle.
 */
const DISC = rivuzeSpacing.large + rivuzeSpacing.small;

/**
 * Choosing a row changes the border's colour and not its width, so the rows don't shift. `flex`
 * with `minWidth: 0` lets a long name shrink instead of pushing out the radio button.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small + rivuzeSpacing.micro,
    borderWidth: rivuzeSpacing.micro,
    borderColor: rivuzeColorsV2.core300,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  chosen: { borderColor: rivuzeColorsV2.brand600 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  initial: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  name: { ...rivuzeFontsV2.medium, flex: 1, minWidth: 0 },
});
