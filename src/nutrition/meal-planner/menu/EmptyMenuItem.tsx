import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  logNutritionStandardizedEvent,
  mealPlannerEmptyMenuItemLinkTapEvent,
} from '#nutrition/base';
import { getString } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';
import { RivuzeShadow } from '#ui/layout';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const EMPTY_MENU_ITEM_TEST_ID = 'empty-menu-item';
const EMPTY_MENU_ITEM_LINK_TEST_ID = 'empty-menu-item-plan-a-meal';

interface EmptyMenuItemProps {
  date: DateTime;
  filterParams: readonly FilterParam[];
  /** Whether the day is over, so that nothing can be planned for it. */
  isOver?: boolean;
}

/** The content of a day without meals. */
export function EmptyMenuItem({ date, filterParams, isOver = false }: EmptyMenuItemProps) {
  function planMeal() {
    logNutritionStandardizedEvent(mealPlannerEmptyMenuItemLinkTapEvent);
    navigate('NutritionRecipesBrowsePage', {
      preferenceFilters: filterParams,
      preselectedDate: date,
    });
  }

  return (
    <View style={styles.place}>
      <RivuzeShadow shadowStyle="shadow200" borderRadius={cornerRadius}>
        <View testID={EMPTY_MENU_ITEM_TEST_ID} style={styles.card}>
          <RivuzeText style={styles.text}>{getString('week_menu_empty_day')}</RivuzeText>
          {!isOver && (
            <RivuzeLinkButton
              testID={EMPTY_MENU_ITEM_LINK_TEST_ID}
              type="primary"
              size="small"
              text={getString('week_menu_empty_day_link')}
              onPress={planMeal}
            />
          )}
        </View>
      </RivuzeShadow>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginVertical: rivuzeSpacing.small, marginHorizontal: rivuzeSpacing.outsideGutter },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    minHeight: 80,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
