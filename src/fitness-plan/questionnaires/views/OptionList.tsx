/*
 * Turns a question's options into headlines and pressable rows, in the order given. It keeps no
 * selection of its own: each render asks the caller through checkIfSelected and getRank, and a
 * press only reports the option's id through onSelect.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { QuestionFormat, type RAnswerOption } from '#fitness-plan';
import { RivuzeSeparatorView } from '#ui/layout';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { isHeadline } from '../flow/answering';
import { OptionListItem } from './OptionListItem';

const OPTION_LIST_TEST_ID = 'option-list';

interface OptionListProps {
  options: readonly RAnswerOption[];
  /** The question's format, one of `QuestionFormat`. */
  format: string;
  /**
   * Options that were chosen in advance and can't be deselected. If only one option can be chosen,
   * this leaves no choice.
   */
  preselectedOptions?: readonly string[];
  /**
   * Decides alone whether a row looks chosen. Preselected options are locked but not marked, so
   * this has to return true for them too.
   */
  checkIfSelected: (optionId: string) => boolean;
  /** The option's place in a ranking, from 1. */
  getRank?: (optionId: string) => number | undefined;
  onSelect: (optionId: string) => void;
}

const OptionListHeadline = ({ title }: { title: string }) => (
  <RivuzeText role="heading" style={styles.headline}>
    {title}
  </RivuzeText>
);

/** The options of one question. The page around it scrolls. */
export function OptionList({
  options,
  format,
  preselectedOptions = [],
  checkIfSelected,
  getRank,
  onSelect,
}: OptionListProps) {
  // With nothing preselected, nothing is locked. Otherwise a multi-select locks just the
  // preselected rows, while other formats lock the whole list: with "a" preselected among a, b and
  // c, a single select disables all three.
  const isLocked = (id: string) =>
    preselectedOptions.length > 0 &&
    (format !== QuestionFormat.MultiSelect || preselectedOptions.includes(id));

  return (
    <View testID={OPTION_LIST_TEST_ID}>
      {options.map((option, index) => {
        const { id, text, subtitle, context } = option;
        // Returning here keeps headlines out of the selection, so they have no mark, press handler
        // or line below.
        if (isHeadline(option)) return <OptionListHeadline key={id} title={text} />;
        return (
          <Fragment key={id}>
            <OptionListItem
              title={text}
              subtitle={subtitle}
              isSelected={checkIfSelected(id)}
              isRecommended={!!context?.includes('is_recommended:true')}
              format={format}
              rank={getRank?.(id)}
              disabled={isLocked(id)}
              onSelect={() => onSelect(id)}
            />
            {index < options.length - 1 && <RivuzeSeparatorView style={styles.line} />}
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  headline: {
    ...rivuzeFontsV2.capsSmall,
    marginTop: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.tiny,
    color: rivuzeColorsV2.core800,
  },
  line: { marginHorizontal: 0 },
});
