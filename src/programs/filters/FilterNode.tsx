import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FilterNodeItem } from '#programs/base';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FilterAccordion } from './FilterAccordion';
import { FilterButtonList } from './FilterButtonList';
import type { FilterPlace, OnFilterPress } from './selection';

interface FilterNodeProps extends FilterNodeItem, FilterPlace {
  isLast?: boolean;
  onPress: OnFilterPress;
}

/** A title with its filters: one list, or several of which at most one is open. */
export function FilterNode(props: FilterNodeProps) {
  const { title, accordions, buttonList, isLast = false, onPress, pageId, domainName } = props;
  // The titles of open lists, as new results may have another number of lists.
  const [open, setOpen] = useState(() =>
    (accordions ?? []).filter(({ isExpanded }) => isExpanded).map((one) => one.title),
  );
  const rest = { onPress, pageId, domainName };

  function toggle(index: number) {
    const pressed = accordions?.[index]?.title;
    setOpen(pressed === undefined || open.includes(pressed) ? [] : [pressed]);
  }

  if (!accordions && !buttonList) return null;
  return (
    <View style={!isLast && styles.gap}>
      <RivuzeText role="heading" aria-level={3} style={styles.title}>
        {title}
      </RivuzeText>
      {accordions
        ? accordions.map((accordion, index) => (
            <FilterAccordion
              key={accordion.title}
              {...accordion}
              {...rest}
              index={index}
              isExpanded={open.includes(accordion.title)}
              isLast={index === accordions.length - 1}
              onToggle={toggle}
            />
          ))
        : buttonList && <FilterButtonList {...buttonList} {...rest} />}
    </View>
  );
}

const styles = StyleSheet.create({
  gap: { marginBottom: rivuzeSpacing.medium },
  title: {
    ...rivuzeFontsV2.h5,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.brandText,
  },
});
