import { Pressable, StyleSheet, View } from 'react-native';

import { labPlatformDynamicLogEvent, type FilterAccordionItem } from '#programs/base';
import { extendsBaseProps } from '#ui/base';
import { IconArrowDown, IconArrowUp } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FilterButtonList } from './FilterButtonList';
import { getSelectedButtons, type FilterPlace, type OnFilterPress } from './selection';
import { slugify } from './slugify';
import { useOwnCopy } from './useOwnCopy';

interface FilterAccordionProps extends FilterAccordionItem, FilterPlace {
  index: number;
  isLast: boolean;
  onToggle: (index: number) => void;
  onPress: OnFilterPress;
}

/** A list of filters that opens and closes. While closed, it names the selected ones. */
export function FilterAccordion(props: FilterAccordionProps) {
  const { title, buttonList, index, isExpanded, isLast, onPress, pageId, domainName } = props;
  const selected = getSelectedButtons(buttonList.buttons);
  const [count, updateTitleCount] = useOwnCopy(buttonList.buttons, selected.length);
  const peekText =
    props.peekTextOverride || selected.map(({ displayLabel }) => displayLabel).join(', ');
  const Arrow = isExpanded ? IconArrowUp : IconArrowDown;

  function toggle() {
    void labPlatformDynamicLogEvent('INTERACTION', {
      objectName: 'filter-accordion-tap',
      eventAction: isExpanded ? 'CLOSE' : 'OPEN',
      objectType: 'BUTTON',
      objectValue: title,
      pageId,
      domainName,
    });
    props.onToggle(index);
  }

  return (
    <View style={!isLast && styles.line}>
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          testID: `filter-accordion-${slugify(title)}`,
        })}
        aria-expanded={isExpanded}
        onPress={toggle}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        <View style={styles.words}>
          <RivuzeText style={styles.title}>{count > 0 ? `${title} (${count})` : title}</RivuzeText>
          {!isExpanded && !!peekText && (
            <RivuzeText numberOfLines={1} style={styles.peek}>
              {peekText}
            </RivuzeText>
          )}
        </View>
        <Arrow />
      </Pressable>
      {isExpanded && (
        <View style={styles.buttons}>
          <FilterButtonList
            {...buttonList}
            {...{ onPress, updateTitleCount, pageId, domainName }}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { borderBottomWidth: 1, borderBottomColor: rivuzeColorsV2.core300 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    minHeight: 56,
    paddingVertical: rivuzeSpacing.small,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  words: { flex: 1 },
  title: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.baseText },
  peek: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  buttons: { paddingBottom: rivuzeSpacing.base },
});
