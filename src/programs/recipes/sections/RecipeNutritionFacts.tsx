import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Nutrient, NutritionFactsItem } from '#programs/base';
import { formatFigure, formatFigureShort } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getRecipeString } from '../strings';
import { RecipeSectionHeader } from './RecipeSectionHeader';
import { sectionStyles } from './sectionStyles';

interface FactProps {
  name: string;
  value: string;
  /** The share of what people need in a day, in percent. */
  dailyValue?: number;
  /** "main" nutrients stand out, and a "part" belongs to the one above it. */
  rank?: 'main' | 'part';
}

const Fact = ({ name, value, dailyValue, rank }: FactProps) => (
  <View style={[styles.fact, sectionStyles.line]}>
    <RivuzeText style={[styles.name, rank && styles[rank]]}>{name}</RivuzeText>
    {dailyValue !== undefined && (
      <RivuzeText style={styles.dailyValue}>
        {getRecipeString('daily_value', { percent: formatFigure(dailyValue) })}
      </RivuzeText>
    )}
    <RivuzeText style={[styles.value, rank === 'main' && styles.main]}>{value}</RivuzeText>
  </View>
);

/** Half a gram of fat is neither none nor a whole one. */
const describeQuantity = ({ quantity, unit }: Nutrient) =>
  quantity === undefined ? formatFigure(quantity) : `${formatFigureShort(quantity, 1)} ${unit}`;

function NutritionFact({ item }: { item: NutritionFactsItem }) {
  switch (item.component) {
    case 'NutritionTitle':
      return <RecipeSectionHeader title={item.text} />;
    case 'NutritionHeader':
      return <Fact name={item.label} value={item.value} rank="main" />;
    case 'NutrientsList':
      return item.nutrients.map((nutrient, index) => (
        <Fact
          key={index}
          name={nutrient.displayName}
          value={describeQuantity(nutrient)}
          dailyValue={nutrient.dailyValue}
          rank={item.displayType === 'NutrientsTier2' ? 'part' : undefined}
        />
      ));
  }
}

/** Lists the nutrients of one serving. */
export const RecipeNutritionFacts = ({ elements }: { elements: readonly NutritionFactsItem[] }) => (
  <View>
    {elements.map((item, index) => (
      <Fragment key={index}>
        <NutritionFact item={item} />
      </Fragment>
    ))}
  </View>
);

const VALUE_WIDTH = 64;

const styles = StyleSheet.create({
  fact: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.small,
  },
  name: { flex: 1 },
  main: { fontFamily: fontsV2.orlen.bold },
  part: { paddingLeft: rivuzeSpacing.base },
  dailyValue: { color: rivuzeColorsV2.secondaryText },
  value: { minWidth: VALUE_WIDTH, textAlign: 'right' },
});
