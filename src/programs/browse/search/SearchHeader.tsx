import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { getString } from '#programs/base';
import { SearchMagnifyingGlass } from '#programs/pictures';
import { extendsBaseProps } from '#ui/base';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { IcoCancelCore } from '#ui/icons';
import { RivuzeText, RivuzeTextInput } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface SearchBarProps {
  searchTerm: string;
  onSubmit: (searchTerm: string) => void;
  clearSearch: () => void;
}

const ICON_DIMENSION = 24;
const CLEAR_ICON_DIMENSION = 16;

/** A field that searches when the text is sent, not while somebody types. */
function SearchBar({ searchTerm, onSubmit, clearSearch }: SearchBarProps) {
  const [text, setText] = useState(searchTerm);

  function clear() {
    setText('');
    clearSearch();
  }

  return (
    <View style={styles.bar}>
      <SearchMagnifyingGlass width={ICON_DIMENSION} height={ICON_DIMENSION} />
      <View style={styles.field}>
        {/*
         * This is a separate text, as a field's own placeholder has only one line and would be cut
         * off on a small phone.
         */}
        {text === '' && (
          <RivuzeText aria-hidden style={styles.placeholder}>
            {getString('ridez_search_text_input_placeholder')}
          </RivuzeText>
        )}
        <RivuzeTextInput
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => text !== '' && onSubmit(text)}
          aria-label={getString('ridez_search_text_input_placeholder')}
          autoCorrect={false}
          autoCapitalize="none"
          clearButtonMode="never"
          returnKeyType="search"
          style={styles.input}
        />
      </View>
      {text !== '' && (
        <Pressable
          {...extendsBaseProps({
            accessibilityRole: 'button',
            accessibilityLabel: getString('ridez_filter_bottomsheet_clear'),
          })}
          hitSlop={(minTouchSize - CLEAR_ICON_DIMENSION) / 2}
          onPress={clear}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <IcoCancelCore width={CLEAR_ICON_DIMENSION} height={CLEAR_ICON_DIMENSION} />
        </Pressable>
      )}
    </View>
  );
}

export const SearchHeader = (props: SearchBarProps) => (
  <View style={styles.header}>
    <RivuzeHeaderBackButton onPress={back} />
    <SearchBar {...props} />
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    minHeight: minTouchSize,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderRadius: minTouchSize / 2,
    borderColor: rivuzeColorsV2.brand600,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  field: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  placeholder: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  input: {
    ...rivuzeFontsV2.base,
    ...StyleSheet.absoluteFill,
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    color: rivuzeColorsV2.baseText,
  },
  pressed: { opacity: disabledOpacity },
});
