import { Fragment, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import {
  getScrollPosition,
  type PreferenceOption,
  type ScrollPosition,
} from '#nutrition/eating-styles';
import { RivuzeSeparatorView } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { PreferenceQuizTip, type TipContent } from './PreferenceQuizTip';
import { PreferenceSelectionListItem } from './PreferenceSelectionListItem';

const PREFERENCE_SELECTION_LIST_TEST_ID = 'preference-selection-list';
const PREFERENCE_SELECTION_LIST_ITEM_TEST_ID = 'preference-selection-list-item';

interface PreferenceSelectionListProps {
  /** Other ones are another question, whose list begins at its top. */
  options: readonly PreferenceOption[];
  isSingleChoice: boolean;
  isSelected: (optionId: string) => boolean;
  onSelect: (optionId: string, isSingleChoice: boolean) => void;
  onScrollEvent?: (position: ScrollPosition) => void;
  tipContent?: TipContent;
}

/** The answers to a question about how somebody eats. What is chosen, its owner knows. */
export function PreferenceSelectionList(props: PreferenceSelectionListProps) {
  const { options, isSingleChoice, isSelected, onSelect, onScrollEvent, tipContent } = props;
  const list = useRef<ScrollViewInstance>(null);

  // A list that is drawn anew is at its top without having scrolled.
  const tellTop = useEffectEvent(() => onScrollEvent?.('TOP'));
  useLayoutEffect(() => {
    list.current?.scrollTo({ y: 0, animated: false });
    tellTop();
  }, [options]);

  return (
    <ScrollView
      ref={list}
      testID={PREFERENCE_SELECTION_LIST_TEST_ID}
      contentContainerStyle={styles.content}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScrollEvent?.(getScrollPosition(nativeEvent))}
    >
      {options.map(({ id, text }, place) => (
        <Fragment key={id}>
          {place > 0 && <RivuzeSeparatorView style={styles.line} />}
          <View testID={PREFERENCE_SELECTION_LIST_ITEM_TEST_ID}>
            <PreferenceSelectionListItem
              title={text}
              isSelected={isSelected(id)}
              isSingleChoice={isSingleChoice}
              onSelect={() => onSelect(id, isSingleChoice)}
            />
          </View>
        </Fragment>
      ))}
      {tipContent && <PreferenceQuizTip tipContent={tipContent} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // The last line can be scrolled out of the band that fades the edge.
  content: { paddingBottom: rivuzeSpacing.huge },
  line: { marginHorizontal: rivuzeSpacing.medium, backgroundColor: rivuzeColorsV2.core400 },
});
