import { RivuzeText } from '#ui/text';

/** Not built yet. */
export default function GroceryListPage() {
  return <RivuzeText>GroceryListPage</RivuzeText>;
}
