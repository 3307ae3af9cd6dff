import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeTextSegmentedControl } from '#ui/buttons';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { emphasized } from './plainSectionHeaders';
import { type SectionHeaderProps, SectionTitle } from './SectionTitle';

interface RivuzeSectionHeaderShadedProps extends Omit<SectionHeaderProps, 'titleSuffix'> {
  /** Short texts to choose from. The header stores the choice itself. */
  options?: readonly string[];
  initialOptionIndex?: number;
  onOptionChanged?: (index: number) => void;
}

/** A section's colored header, with optional choices for its content. */
export function RivuzeSectionHeaderShaded(props: RivuzeSectionHeaderShadedProps) {
  const { title, options = [], initialOptionIndex = 0, onOptionChanged } = props;
  const [chosenIndex, setChosenIndex] = useState(initialOptionIndex);
  const selectedIndex = Math.min(chosenIndex, options.length - 1);

  function choose(index: number) {
    if (index === selectedIndex) return;
    setChosenIndex(index);
    onOptionChanged?.(index);
  }

  return (
    <View testID={props.testID} style={[emphasized.container, styles.band, props.containerStyle]}>
      <SectionTitle title={title} look={emphasized} />
      {options.length > 0 && (
        <RivuzeTextSegmentedControl
          accessibilityLabel={title}
          options={options}
          selectedIndex={selectedIndex}
          onOptionIndexSelected={choose}
          containerStyle={styles.options}
          buttonStyle={styles.option}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
  },
  options: { maxWidth: '100%' },
  option: {
    flexGrow: 0,
    flexShrink: 1,
    flexBasis: 'auto',
    minWidth: minTouchSize,
    paddingHorizontal: rivuzeSpacing.small,
  },
});
