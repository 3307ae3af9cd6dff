import type { Visit } from './visitPreview.mts';

const CONTROL = 'button|checkbox|combobox|link|radio|slider|spinbutton|switch|tab|textbox';
/** A line of the accessibility tree with a control's role and no quoted name after it. */
const NAMELESS_CONTROL = new RegExp(`^\\s*- (${CONTROL})( \\[.*|:.*)?$`);

/** The controls on the screen that a screen reader has nothing to say about. */
export async function findNamelessControls({ app }: Visit): Promise<string[]> {
  const tree = await app.locator('body').ariaSnapshot();
  return tree
    .split('\n')
    .filter((line) => NAMELESS_CONTROL.test(line))
    .map((line) => line.trim());
}
