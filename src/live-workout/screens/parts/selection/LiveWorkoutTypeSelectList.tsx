import { StyleSheet, View } from 'react-native';

import { mapSessionSubtypeToCarouselActivityName } from '#activity/data';
import type { SessionSubtype } from '#platform/health-data';
import { RivuzeSelectableButton } from '#ui/second-generation';
import { rivuzeColorsV2 as colors, selectForMireoLite, selectNumberForMireoLite } from '#ui/tokens';

interface LiveWorkoutTypeSelectListProps {
  activityList: readonly SessionSubtype[];
  selectedActivityType: SessionSubtype;
  /** Called with the type, and with its position as text, from "1" on. */
  onSelectedActivityType: (type: SessionSubtype, position: string) => void;
  isSmallerScreen: boolean;
}

const GAP = 10;
/** The height of a button with the gap below it. */
const ROW_HEIGHT = selectNumberForMireoLite(50, 42);
const BUTTON_SIZE = selectForMireoLite('medium', 'small');

/** Shows as many activities as fit into two or three rows. A sheet has all of them. */
export function LiveWorkoutTypeSelectList(props: LiveWorkoutTypeSelectListProps) {
  const height = ROW_HEIGHT * (props.isSmallerScreen ? 2 : 3);

  return (
    <View style={[styles.block, { height }]}>
      {props.activityList.map((type, index) => {
        const name = mapSessionSubtypeToCarouselActivityName(type);
        return (
          <RivuzeSelectableButton
            key={type}
            testID="selectable"
            size={BUTTON_SIZE}
            title={name}
            accessibilityLabel={name}
            selected={type === props.selectedActivityType}
            onPress={() => props.onSelectedActivityType(type, String(index + 1))}
            containerStyle={styles.button}
            buttonBackgroundStyle={styles.background}
            buttonForegroundStyle={styles.foreground}
            selectedButtonBackgroundStyle={styles.selectedBackground}
            selectedButtonForegroundStyle={styles.selectedForeground}
            textStyle={styles.text}
            selectedTextStyle={styles.selectedText}
          />
        );
      })}
    </View>
  );
}

const FAINT_WHITE = 'rgba(255, 255, 255, 0.16)';

const styles = StyleSheet.create({
  block: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', overflow: 'hidden' },
  button: { marginRight: GAP, marginBottom: GAP },
  background: { backgroundColor: FAINT_WHITE, boxShadow: 'none' },
  foreground: { borderColor: FAINT_WHITE, backgroundColor: colors.coreNull },
  // In the lite look, green is replaced by black, which is also the background's color.
  selectedBackground: { backgroundColor: selectForMireoLite(colors.coreWhite, colors.brand650) },
  selectedForeground: selectForMireoLite(
    {},
    { borderColor: colors.brand650, backgroundColor: colors.brand600 },
  ),
  text: { color: colors.coreWhite },
  selectedText: selectForMireoLite({ color: colors.brandText }, {}),
});
