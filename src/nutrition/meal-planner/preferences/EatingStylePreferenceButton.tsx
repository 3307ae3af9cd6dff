import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { EatingStyle } from '#nutrition/base';
import {
  EATING_STYLE_DATA,
  EatingStyleCarouselCard,
  EatingStyleInfo,
  getEatingStyleContent,
  getUpdatePreferenceButtonDetails,
} from '#nutrition/eating-styles';
import { NutritionBottomSheet } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { usePreferenceChange } from './changes/usePreferenceChange';
import { SheetTitle } from './choices/SheetTitle';
import { PreferenceChangeConfirmationModal } from './PreferenceChangeConfirmationModal';
import { PreferencesSectionItem } from './PreferencesSectionItem';

const KEY = 'EatingStyle';
const EATING_STYLE_PREFERENCE_BUTTON_TEST_ID = 'eating-style-button';
const EATING_STYLE_PREFERENCE_MODAL_TEST_ID = 'eating-style-modal';

interface EatingStylePreferenceButtonProps {
  eatingStyle?: EatingStyle;
  note?: string;
  onChanged: () => void;
}

/** The eating style's row. Its cards explain each style, and lead to a new menu. */
export function EatingStylePreferenceButton(props: EatingStylePreferenceButtonProps) {
  const { eatingStyle } = props;
  const [chosen, setChosen] = useState<EatingStyle>('CLASSIC');
  const [sheet, setSheet] = useState<'styles' | 'information' | 'confirmation'>();
  const isPresent = chosen === eatingStyle;
  const close = () => setSheet(undefined);
  const { begin, change, isStoring } = usePreferenceChange(KEY, () => {
    close();
    props.onChanged();
  });
  const details = getUpdatePreferenceButtonDetails(KEY, eatingStyle && [eatingStyle]);

  return (
    <View testID={EATING_STYLE_PREFERENCE_BUTTON_TEST_ID}>
      <PreferencesSectionItem
        {...details}
        note={props.note}
        onPress={() => {
          begin();
          setSheet('styles');
        }}
        separator
      />
      <NutritionBottomSheet
        testID={EATING_STYLE_PREFERENCE_MODAL_TEST_ID}
        accessibilityLabel={details.name}
        visible={sheet === 'styles'}
        onCloseTouch={close}
        contentContainerStyleOverride={styles.content}
      >
        <ScrollView contentContainerStyle={styles.cards}>
          <SheetTitle>{details.name}</SheetTitle>
          {EATING_STYLE_DATA.map((card) => (
            <EatingStyleCarouselCard
              key={card.eatingStyle}
              {...card}
              fullModalWidth
              activeEatingStyle={card.eatingStyle === eatingStyle}
              styleOverride={card.eatingStyle === eatingStyle && styles.current}
              onPress={(style) => {
                setChosen(style);
                setSheet('information');
              }}
            />
          ))}
        </ScrollView>
      </NutritionBottomSheet>
      <EatingStyleInfo
        {...getEatingStyleContent(chosen)}
        visible={sheet === 'information'}
        onInfoModalClosed={() => setSheet('styles')}
        onEatingStyleSelected={() => setSheet('confirmation')}
        isButtonDisabled={isPresent}
        buttonTextOverride={isPresent ? getString('eating_style_selected_button_text') : undefined}
        isLoading={isStoring}
      />
      <PreferenceChangeConfirmationModal
        preferenceKey={KEY}
        isVisible={sheet === 'confirmation'}
        onClose={close}
        onConfirmButtonPress={() => void change({ type: KEY, value: chosen })}
        onCancelButtonPress={() => setSheet('information')}
        isLoading={isStoring}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0, backgroundColor: rivuzeColorsV2.core100 },
  cards: { alignItems: 'center', gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.medium },
  current: { borderWidth: 2, borderColor: rivuzeColorsV2.brand600 },
});
