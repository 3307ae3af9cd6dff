const CATEGORIES: Readonly<Record<string, RegExp>> = {
  'Dairy and eggs': /\b(milk|butter|cheese|yogh?urt|cream|feta|eggs?)\b/i,
  Produce:
    /\b(apples?|bananas?|lemons?|onions?|garlic|tomato(es)?|potato(es)?|carrots?|spinach|lettuce|cucumbers?|basil|avocados?)\b/i,
  Bakery: /\b(bread|rolls?|tortillas?|bagels?)\b/i,
  'Meat and fish': /\b(chicken|beef|turkey|salmon|tuna|cod|ham)\b/i,
  Pantry: /\b(rice|pasta|flour|sugar|salt|oil|lentils|beans|oats|honey|vinegar)\b/i,
};

/** Where in a shop the service believes an item to be. */
export const categoryOf = (text: string): string =>
  Object.keys(CATEGORIES).find((category) => CATEGORIES[category]?.test(text)) ?? 'Other';
