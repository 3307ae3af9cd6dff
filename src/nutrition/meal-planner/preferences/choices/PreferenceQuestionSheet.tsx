import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { PreferenceType } from '#nutrition/client';
import {
  getConfigurationForPreference,
  pressOption,
  type ScrollPosition,
} from '#nutrition/eating-styles';
import { NutritionBottomSheet } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { IcoInfo } from '#ui/icons';

import { PreferenceSelectionList } from './PreferenceSelectionList';
import { SheetTitle } from './SheetTitle';

interface PreferenceQuestionSheetProps {
  preferenceKey: PreferenceType;
  visible: boolean;
  selection: readonly string[];
  onSelect: (selection: readonly string[]) => void;
  onClose: () => void;
  onSystemBack?: () => void;
  footer: ReactNode;
}

/** The sheet with the question for one preference. */
export function PreferenceQuestionSheet({
  preferenceKey,
  selection,
  ...props
}: PreferenceQuestionSheetProps) {
  const { question, tip, options, isSingleChoice } = getConfigurationForPreference(preferenceKey);
  const [position, setPosition] = useState<ScrollPosition>('TOP');

  return (
    <NutritionBottomSheet
      visible={props.visible}
      accessibilityLabel={question}
      onCloseTouch={props.onClose}
      onSystemBack={props.onSystemBack}
      title={<SheetTitle>{question}</SheetTitle>}
      footer={props.footer}
      showTopScrim={position !== 'TOP'}
      showBottomScrim={position !== 'BOTTOM'}
      contentContainerStyleOverride={styles.content}
    >
      <PreferenceSelectionList
        {...{ options, isSingleChoice }}
        isSelected={(id) => selection.includes(id)}
        onSelect={(id) => props.onSelect(pressOption(preferenceKey, selection, id))}
        onScrollEvent={setPosition}
        tipContent={
          tip ? { icon: IcoInfo, title: getString('preference_tip_title'), body: tip } : undefined
        }
      />
    </NutritionBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0 },
});
