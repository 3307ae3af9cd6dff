/**
 * Sorts an item's text into a shop's category by whole words, ignoring case. Categories are tried
 * in the order written and the first match wins: "garlic butter" is dairy, not produce. "Coconut
 * milk" is kept out of dairy by the lookbehind and reaches the pantry.
 */
const CATEGORIES: Readonly<Record<string, RegExp>> = {
  'Dairy and eggs': /\b((?<!coconut )milk|butter|cheese|yogh?urt|cream|feta|mozzarella|eggs?)\b/i,
  Produce:
    /\b(apples?|bananas?|lemons?|onions?|garlic|tomato(es)?|potato(es)?|carrots?|spinach|lettuce|cucumbers?|basil|avocados?|kale|peppers|broccoli|cauliflower|zucchini|mushrooms?|squash|cabbage|blueberries|raspberries)\b/i,
  Bakery: /\b(bread|rolls?|tortillas?|bagels?)\b/i,
  'Meat and fish': /\b(chicken|beef|turkey|pork|lamb|salmon|tuna|cod|shrimp|ham)\b/i,
  Pantry:
    /\b(rice|pasta|flour|sugar|salt|oil|lentils|beans|oats|honey|vinegar|quinoa|chickpeas|tofu|almonds|walnuts|seeds|coconut milk|chocolate|cinnamon|curry|soy sauce)\b/i,
};

/** Where in a shop the service believes an item to be. */
export const categoryOf = (text: string): string =>
  Object.keys(CATEGORIES).find((category) => CATEGORIES[category]?.test(text)) ?? 'Other';
