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
  /** The options. Other options are another question, so the list begins at its top. */
  options: readonly PreferenceOption[];
  isSingleChoice: boolean;
  isSelected: (optionId: string) => boolean;
  onSelect: (optionId: string, isSingleChoice: boolean) => void;
  onScrollEvent?: (position: ScrollPosition) => void;
  tipContent?: TipContent;
}

/** The answers to a question about eating. The caller holds the selection. */
export function PreferenceSelectionList(props: PreferenceSelectionListProps) {
  const { options, isSingleChoice, isSelected, onSelect, onScrollEvent, tipContent } = props;
  const list = useRef<ScrollViewInstance>(null);

  // A list that is redrawn is at its top without having scrolled, so this is reported here.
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
  // This padding lets the last line scroll out of the fade at the edge.
  content: { paddingBottom: rivuzeSpacing.huge },
  line: { marginHorizontal: rivuzeSpacing.medium, backgroundColor: rivuzeColorsV2.core400 },
});
