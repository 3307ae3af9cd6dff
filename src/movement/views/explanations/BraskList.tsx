import { Pressable, StyleSheet, View } from 'react-native';

import { IcoArrowList } from '#ui/icons';
import { RivuzeSeparatorView } from '#ui/layout';
import { RowLine, RowList } from '#ui/lists';
import { RivuzeNumberLockup, type ValueUnitPair } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export interface BraskListItemProps {
  title: string;
  biometricDataPairs: readonly ValueUnitPair[];
  /** Without this function, the row has no arrow. */
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
}

const ARROW_SIZE = 20;

/** A row with a name and its figure. */
function BraskListItem(props: BraskListItemProps) {
  const { title, biometricDataPairs, onPress, testID } = props;
  const isDisabled = props.disabled || !onPress;

  return (
    <>
      <Pressable
        accessibilityRole={onPress ? 'button' : 'text'}
        testID={testID}
        disabled={isDisabled}
        onPress={onPress}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.title}>{title}</RivuzeText>
        <RivuzeNumberLockup size="medium" valueUnitPairs={biometricDataPairs} />
        {!isDisabled && <IcoArrowList width={ARROW_SIZE} height={ARROW_SIZE} />}
      </Pressable>
      <RowLine />
    </>
  );
}

interface BraskListProps {
  itemProps: readonly BraskListItemProps[];
  testID?: string;
  /** Leaves out the line under the last row. */
  hideDivider?: boolean;
}

export const BraskList = ({ itemProps, testID, hideDivider = false }: BraskListProps) => (
  <View testID={testID} style={styles.list}>
    <RowList>
      {itemProps.map((item) => (
        <BraskListItem key={item.title} {...item} />
      ))}
    </RowList>
    {!hideDivider && <RivuzeSeparatorView style={styles.lastLine} />}
  </View>
);

const styles = StyleSheet.create({
  list: { backgroundColor: rivuzeColorsV2.coreWhite },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  title: { ...rivuzeFontsV2.base, flex: 1, color: rivuzeColorsV2.brandText },
  lastLine: { marginHorizontal: rivuzeSpacing.medium },
});
