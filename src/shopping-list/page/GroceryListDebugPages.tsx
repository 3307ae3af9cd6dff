/*
 * Draws one fixed line of text, with no state or data.
 */
import { RivuzeText } from '#ui/text';

/** Not built yet. */
export default function GroceryListDebugPages() {
  return <RivuzeText>GroceryListDebugPages</RivuzeText>;
}
