/*
 * Compares the current person's shopping list at the simulated service with the changes still
 * waiting in the phone's storage. An assistant can add, check off, rename and delete items at the
 * service, and a switch sets or removes the default list. The steps of a change are handed to
 * StepStops, along with the one to begin with.
 */
import * as v from 'valibot';

import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Entry, Lines, Picker, Section, Switch } from '../controls';
import { StepStops } from '../StepStops';

/**
 * Limits the lines drawn for each place; the item picker still offers every item.
 */
const SHOWN = 20;
/**
 * The name passed to setDefaultList when the switch is turned on; turning it off passes undefined.
 */
const SHOPPING = 'Shopping';

/**
 * Used both to read the queue and to name the step that stores it, so the two stay in agreement.
 * It has to match the key under which the application keeps its changes.
 */
const queueKeyOf = (personId: string) => `outbox:shoppingListChanges:${personId}`;

/** The steps of one change, from the press to the answer. */
const stepsOf = (personId: string) =>
  new Map([
    ['Keeping a change', `KeyValueStore.setItem ${queueKeyOf(personId)}`],
    ['Adding an item', 'addListItem'],
    ['Changing an item', 'updateListItem'],
    ['Deleting an item', 'deleteListItem'],
    ['Storing the answer', 'KeyValueStore.setItem personRecord:shoppingLists'],
    ['Reading the lists', 'getListItems'],
  ]);

/**
 * Checks the stored text in order: it must be a string, then JSON, then have this shape. Only the
 * fields that are shown are described; valibot's object lets others pass but leaves them out of
 * the output.
 */
const Outbox = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({
    items: v.array(
      v.object({
        content: v.object({
          actions: v.array(v.object({ action: v.string(), listItemName: v.string() })),
        }),
      }),
    ),
  }),
);

const { assistant, itemsOf, listsOf, setDefaultList } = simulatedShoppingList;

function waitingChangesOf(personId: string): string[] {
  // Uses safeParse because the queue belongs to the application and may be absent or have another
  // shape. In either case the panel lists no waiting changes instead of throwing during render.
  const stored = v.safeParse(Outbox, simulatedPhone.storage.get(queueKeyOf(personId)));
  if (!stored.success) return [];
  // One queued item can hold several actions, so they are flattened into one list. An action "ADD"
  // with the name "Milk" becomes "add: Milk".
  return stored.output.items
    .flatMap(({ content }) => content.actions)
    .map(({ action, listItemName }) => `${action.toLowerCase()}: ${listItemName}`);
}

/** The current person's shopping list, and an assistant who changes it too. */
export function ShoppingListSection() {
  const personId = simulatedPhone.authentication.currentPersonId();
  if (!personId) return null;

  // The picker and the assistant's calls identify an item by its text, not by an id.
  const items = itemsOf(personId);
  const writes = simulatedCloud.service('shoppingList').writes();
  // A checked-off item reads "Milk · version 2 · checked off".
  const places = {
    'At the service': items.map(
      ({ value, version, completed }) =>
        `${value} · version ${version}${completed ? ' · checked off' : ''}`,
    ),
    'Waiting on the phone': waitingChangesOf(personId),
  };

  return (
    <Section title="Shopping list" status={`written ${writes}×`}>
      {Object.entries(places).map(([place, lines]) => (
        <div key={place} role="group" aria-label={place}>
          <p>{place}:</p>
          <Lines lines={lines.slice(0, SHOWN)} whenEmpty="Nothing." />
        </div>
      ))}
      <Entry
        label="What the assistant adds"
        actionLabel="Add"
        onSubmit={(text) => assistant.add(personId, text)}
      />
      <Picker label="Item" options={items.map(({ value }) => value)}>
        {(text) => (
          <>
            <Actions>
              <Action label="Have it checked off" onPress={() => assistant.tick(personId, text)} />
              <Action label="Have it deleted" onPress={() => assistant.remove(personId, text)} />
            </Actions>
            <Entry
              label="Its new text"
              actionLabel="Have it renamed"
              onSubmit={(value) => assistant.rename(personId, text, value)}
            />
          </>
        )}
      </Picker>
      <Switch
        label="There is a default list"
        isOn={listsOf(personId).some(({ listInfo }) => listInfo.defaultList)}
        onChange={(isOn) => setDefaultList(personId, isOn ? SHOPPING : undefined)}
      />
      <StepStops choices={stepsOf(personId)} first="Adding an item" />
    </Section>
  );
}
