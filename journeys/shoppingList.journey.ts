/*
 * Drives the shopping list through the application's pages, then compares what is drawn with what
 * the simulated service holds. The helpers press, type and swipe as a person would, and those that
 * open, add, rename or delete also wait for the row to appear or go. Expected items are texts in
 * list order, with ticked ones in brackets. The write count covers what the phone sends, not what
 * the assistant adds. The journeys build on this for slow answers and a refusal, a lost network
 * and a kill in mid-send, two people's conflicting changes, and a change of account.
 */
import { preferMeals, readShoppingList } from './steps/nutrition.mts';
import * as onboarding from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { pressInSheet } from './steps/programs.mts';
import { endSession, setOnline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** The list's items in the service, and how often the phone has written. */
const readService = async (visit: Visit) => ({
  items: await readShoppingList(visit),
  writes: await visit.simulate(({ simulatedCloud }) =>
    simulatedCloud.service('shoppingList').writes(),
  ),
});

/** Adds items as somebody else does, by talking to the assistant. */
const haveAdded = ({ simulate }: Visit, ...items: string[]) =>
  simulate(({ simulatedShoppingList }, texts) => {
    simulatedShoppingList.assistant.add('person-maya', ...texts);
  }, items);

/**
 * The test id holds the whole text, quantity included, so "Apples, 3" and "Apples, 5" are
 * different rows. Waiting for one therefore also proves its text.
 */
const row = ({ app }: Visit, text: string) => app.getByTestId(`list-item-${text}`);

/**
 * The item need not be the first, but it must be unticked and on the list already, or the wait
 * never ends.
 */
async function openList(visit: Visit, firstItem: string) {
  await visit.openPage('GroceryListPage');
  await row(visit, firstItem).waitFor();
}

/**
 * Leaves the outcome to the caller, because a save may also be refused and keep the sheet open.
 */
async function enter({ app }: Visit, text: string, button: 'Add' | 'Save') {
  const sheet = app.getByRole('dialog');
  await sheet.getByRole('textbox', { name: 'Item' }).fill(text);
  await sheet.getByRole('button', { name: button, exact: true }).click();
}

async function add(visit: Visit, text: string) {
  await press(visit, 'Add item');
  await enter(visit, text, 'Add');
  await row(visit, text).waitFor();
  // The row can appear while the sheet is still closing. Waiting for both keeps the next press
  // from meeting the old sheet.
  await visit.app.getByRole('dialog').waitFor({ state: 'hidden' });
}

async function rename(visit: Visit, from: string, to: string) {
  await press(visit, from);
  await enter(visit, to, 'Save');
  await row(visit, to).waitFor();
  await visit.app.getByRole('dialog').waitFor({ state: 'hidden' });
}

/**
 * Without `exact`, a name matches any part of a label in any case, so "Bread" would also find "Rye
 * bread". This doesn't wait for the row to leave the open items.
 */
const tick = ({ app }: Visit, text: string) =>
  app.getByRole('checkbox', { name: text, exact: true }).click();

/**
 * Hovering waits until the row has stopped moving, so the box measured next is where the drag
 * really starts.
 */
async function swipeAway(visit: Visit, text: string) {
  const { mouse } = visit.page;
  // The list takes no touch right after it has moved.
  await row(visit, text).hover();
  const { x = 0, y = 0, width = 0 } = (await row(visit, text).boundingBox()) ?? {};
  await mouse.move(x + width / 2, y + 20);
  await mouse.down();
  // Drags 100 pixels to the left and 4 down: in a row 320 wide at x = 0, from 160 to 60. Five
  // steps send movements in between, where a single jump would send only one.
  await mouse.move(x + width / 2 - 100, y + 24, { steps: 5 });
  await mouse.up();
  await press(visit, 'Delete');
  await row(visit, text).waitFor({ state: 'detached' });
}

/** Watches the list. The answer later tells whether it was ever empty. */
async function watchForEmptiness({ app }: Visit) {
  const body = app.locator('body');
  // Only added and removed nodes are observed, so writing the mark doesn't call the observer
  // again. The mark is never taken off, which lets even a short moment of emptiness be found
  // later.
  await body.evaluate((element) => {
    new MutationObserver(() => {
      if (!element.querySelector('[data-testid^="list-item-"]')) element.dataset.wasEmpty = 'yes';
    }).observe(element, { childList: true, subtree: true });
  });
  // Gives null if the list always had a row, and "yes" otherwise. The mark lives in the document,
  // so a reload in between would lose it.
  return () => body.getAttribute('data-was-empty');
}

journey('Each change to the shopping list shows at once', { paired: true }, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await haveAdded(visit, 'Eggs, 5', 'Milk', 'Apples, 3', 'Toothpaste');
  await openList(visit, 'Milk');
  // Watching starts once Milk is drawn, so that a list still loading doesn't count as empty.
  const wasEmpty = await watchForEmptiness(visit);
  // The service answers more slowly than people look.
  await simulate(({ simulatedCloud }) => simulatedCloud.service('shoppingList').delay(500));

  await add(visit, 'Bread');
  await rename(visit, 'Milk', 'Oat milk');
  await tick(visit, 'Apples, 3');
  await row(visit, 'Apples, 3').waitFor({ state: 'detached' });
  await swipeAway(visit, 'Toothpaste');
  // A ticked item leaves the open rows and is drawn again only when this group is unfolded.
  await press(visit, /^Completed/);
  await row(visit, 'Apples, 3').waitFor();
  await screenshot('added, renamed, ticked and deleted');
  // The page is ahead of the slow service, so this polls. The four writes are one each for adding,
  // renaming, ticking and deleting.
  await expect
    .poll(() => readService(visit))
    .toEqual({ items: ['Eggs, 5', 'Oat milk', '(Apples, 3)', 'Bread'], writes: 4 });

  await press(visit, 'Share');
  await expect
    .poll(() => simulate(({ simulatedPhone }) => simulatedPhone.sharing.contents()))
    .toEqual([{ message: 'Shopping list:\n\nEggs, 5\nOat milk\nBread' }]);

  // The service refuses a word in this item.
  await press(visit, 'Bread');
  // `rename` wouldn't do here: it waits for the new row and a closed sheet, and a refusal brings
  // neither.
  await enter(visit, 'Bread and fireworks', 'Save');
  await app.getByText("The item couldn't be changed. Please try again.").waitFor();
  await screenshot('refused, and still typed');
  await expect(
    app.getByRole('dialog').getByRole('textbox', { name: 'Item' }).inputValue(),
  ).resolves.toBe('Bread and fireworks');
  await press(visit, 'Close');
  await row(visit, 'Bread').waitFor();
  // Still four, so the refused change isn't counted as a write. Emptiness is asked about here too,
  // because the next step empties the list on purpose.
  expect((await readService(visit)).writes).toBe(4);
  expect(await wasEmpty()).toBeNull();

  await press(visit, 'Delete all');
  await screenshot('the question');
  // The first press only opens the question. This one answers it inside the sheet, where the
  // button has the same name.
  await pressInSheet(visit, 'Delete all');
  await app.getByText(/^Your list is empty/).waitFor();
  await screenshot('nothing left');
  await expect.poll(() => readShoppingList(visit)).toEqual([]);
});

journey(
  'The shopping list works without a network, and each change arrives once',
  { paired: true },
  async (visit) => {
    const { app, openPage, panel, screenshot, simulate } = visit;
    await haveAdded(visit, 'Eggs, 5', 'Milk', 'Apples, 3');
    await openList(visit, 'Milk');
    // Restarting without a network leaves the phone's own copy as the only source for the list.
    await setOnline(visit, false);
    await onboarding.restart(visit);
    await openList(visit, 'Milk');
    await screenshot('offline, after a restart');

    // The network goes while somebody reads a recipe.
    await setOnline(visit, true);
    await openPage('MyLabsRecipeDetailPage', { contentId: 'recipe-apples-with-seeds' });
    await app.getByRole('button', { name: 'Add to shopping list' }).waitFor();
    await setOnline(visit, false);
    await press(visit, 'Add to shopping list');
    await app.getByText('Added to your shopping list').waitFor();
    await press(visit, 'Back');
    // The recipe's apples are added to the 3 on the list and make 5, instead of a second row of
    // apples.
    await row(visit, 'Apples, 5').waitFor();

    // The bread is added, renamed and ticked before the service has heard of it, so later changes
    // build on one that still waits.
    await add(visit, 'Bread');
    await rename(visit, 'Bread', 'Rye bread');
    await tick(visit, 'Rye bread');
    await swipeAway(visit, 'Milk');
    await rename(visit, 'Eggs, 5', 'Eggs, 10');
    await screenshot('changed offline');
    expect(await readService(visit)).toEqual({
      items: ['Eggs, 5', 'Milk', 'Apples, 3'],
      writes: 0,
    });

    // The application is killed once the service has the bread, but before the phone knows.
    const isSent = simulate(
      ({ simulatedPhone: { steps } }) => steps.stopAfter('addListItem').reached,
    );
    await setOnline(visit, true);
    // Awaited only now, because nothing is sent without a network and waiting earlier would never
    // end. The stop is asked for before the network returns, so that the sending can't slip past
    // it.
    await isSent;
    await onboarding.restart(visit);
    await expect
      .poll(() => readService(visit))
      .toEqual({
        items: ['Eggs, 10', 'Apples, 5', 'Pumpkin seeds, 3 tbsp', 'Cinnamon, 1 tsp', '(Rye bread)'],
        writes: 8,
      });
    await panel.getByText('written 8×').waitFor();

    await openList(visit, 'Eggs, 10');
    await press(visit, /^Completed/);
    await row(visit, 'Rye bread').waitFor();
    // Four open items and the unfolded rye bread. Bread sent twice would show as a sixth.
    expect(await app.getByRole('checkbox').count()).toBe(5);
    await screenshot('each change once');
  },
);

journey(
  'The assistant changes the shopping list while changes wait on the phone',
  { paired: true },
  async (visit) => {
    const { app, screenshot, simulate } = visit;
    await haveAdded(visit, 'Eggs, 5', 'Milk', 'Apples, 3', 'Toothpaste', 'Salt', 'Rice');
    await openList(visit, 'Milk');
    await setOnline(visit, false);
    await rename(visit, 'Milk', 'Oat milk');
    await rename(visit, 'Salt', 'Sea salt');
    await tick(visit, 'Eggs, 5');
    await tick(visit, 'Rice');
    await swipeAway(visit, 'Toothpaste');
    // Each item changed on the phone is changed here in another way too: Milk is renamed there and
    // ticked here, Salt renamed there and removed here. Apples change only here.
    await simulate(({ simulatedShoppingList: { assistant } }) => {
      const maya = 'person-maya';
      assistant.tick(maya, 'Milk');
      assistant.rename(maya, 'Eggs, 5', 'Eggs, 12');
      assistant.rename(maya, 'Apples, 3', 'Pears');
      assistant.rename(maya, 'Toothpaste', 'Toothpaste, 2');
      for (const text of ['Salt', 'Rice']) assistant.remove(maya, text);
    });

    await setOnline(visit, true);
    // A tick and a new name are merged, the phone's deletion of Toothpaste wins, and the renamed
    // Salt survives its removal. Rice was only ticked, and stays removed. So five waiting changes
    // end in four writes.
    await expect
      .poll(() => readService(visit))
      .toEqual({ items: ['(Eggs, 12)', '(Oat milk)', 'Pears', 'Sea salt'], writes: 4 });
    // Pears come from the assistant alone, so this row shows that the phone has fetched the other
    // person's changes.
    await row(visit, 'Pears').waitFor();
    await press(visit, /^Completed/);
    for (const text of ['Eggs, 12', 'Oat milk', 'Sea salt']) await row(visit, text).waitFor();
    expect(await app.getByRole('checkbox').count()).toBe(4);
    await screenshot("both people's changes");
  },
);

/**
 * Signs somebody in from the sign-in page. As soon as the code is entered, the services accept what
 * the person sends.
 */
async function signIn(visit: Visit, name: string) {
  await onboarding.signIn(visit, name);
  await onboarding.choosePerson(visit, name);
  await onboarding.enterProfile(visit);
  await onboarding.enterCode(visit);
}

journey(
  'Shopping lists and diets stay with their person',
  { paired: true, closed: true },
  async (visit) => {
    const { app, openPage, screenshot, simulate } = visit;
    await haveAdded(visit, 'Eggs, 5', 'Milk');
    await simulate(({ simulatedShoppingList: { assistant } }) =>
      assistant.add('person-jonas', 'Tea'),
    );
    await preferMeals(visit, { EatingStyle: 'VEGAN', DietaryRestrictions: ['NUT'] });
    await openList(visit, 'Milk');
    await setOnline(visit, false);
    await add(visit, 'Bread');
    await tick(visit, 'Milk');
    // The session ends with two changes unsent, and the network returns only afterwards, so they
    // are still waiting when Jonas signs in.
    await endSession(visit);
    await setOnline(visit, true);

    await signIn(visit, 'Jonas');
    await onboarding.seePage(visit, onboarding.titles.disclaimer);
    // Other journeys cover the rest of onboarding.
    await simulate(({ simulatedPhone: { storage } }) =>
      storage.set('oobe:hasUserCompletedLastOobe', 'TRUE'),
    );
    await onboarding.restart(visit);
    await openList(visit, 'Tea');
    expect(await app.getByRole('checkbox').count()).toBe(1);
    await screenshot('his own list');
    await openPage('MealPlanPage');
    await app.getByRole('heading', { name: 'A menu for your week' }).waitFor();
    await screenshot('no eating style yet');
    // Without a name, this reads Maya's list. Her changes must not go out while Jonas is signed
    // in, so there are no writes yet.
    expect(await readService(visit)).toEqual({ items: ['Eggs, 5', 'Milk'], writes: 0 });

    await endSession(visit);
    await signIn(visit, 'Maya');
    // Her waiting bread and tick are sent once she is back, as two writes, and Jonas's list keeps
    // only his tea.
    await expect
      .poll(() => readService(visit))
      .toEqual({ items: ['Eggs, 5', '(Milk)', 'Bread'], writes: 2 });
    expect(await readShoppingList(visit, 'jonas')).toEqual(['Tea']);
  },
);
