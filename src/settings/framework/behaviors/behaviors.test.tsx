/*
 * Checks behaviors from payload to screen. The first tests resolve payloads directly and look at
 * values, errors and counters; the later ones draw widgets inside a profile context, to show that
 * values follow the context and that a bad value costs only its own widget.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { Sex } from '#platform/health-data';
import { emptyUserProfileData, UserProfileDataContext, type UserProfile } from '#platform/persons';
import { range } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { IcoBluetooth, IcoSayra } from '#ui/icons';

import {
  BannerWidget,
  BridgeBehavior,
  ChainingBehavior,
  ConstantValueBehavior,
  CustomCallbackBehavior,
  DynamicTextExampleWidget,
  registerSettingsWidgets,
  SelectPropertyBehavior,
  type BehaviorPayload,
} from '..';
import { localSlot, show, texts } from '../framework.fixtures';
import { behaviorId, createBehaviorPayload } from './BehaviorPayload';
import { BehaviorProcessor } from './BehaviorProcessor';

const { log, metrics } = simulatedPhone;
const { resolveBehavior, resolveBehaviorsInObject } = BehaviorProcessor;

const constant = ConstantValueBehavior.createPayload;
const callback = CustomCallbackBehavior.createPayload;
/**
 * Selects one property of another behavior's value. Calls can be nested to follow a path.
 */
const select = (input: BehaviorPayload, name: string) =>
  SelectPropertyBehavior.createPayload().take(input).select(name);
/**
 * Has the form of a behavior, but a name that no handler knows.
 */
const unknownKind = createBehaviorPayload(behaviorId('Unknown'), {});
const sex = callback('RivuzeSettingsShell', 'getProfileSex').take();

/**
 * A chain's value is itself an operation, so there are two calls: the first gives the operation,
 * and the second runs it with the argument.
 */
function run(chain: BehaviorPayload, argument: unknown): unknown {
  const operation = resolveBehavior(chain)();
  if (typeof operation !== 'function') throw new Error('A chain is an operation.');
  return operation(argument);
}

beforeEach(() => registerSettingsWidgets());

test('behaviours among the fields are resolved, once, and all else is left', () => {
  const one = callback('TestPackageA', 'returnsOne').take();
  const text = callback('TestPackageA', 'postfixOne').take(one);
  // None of these may change: the list holds a behavior, but a nested one, and the last field is
  // of no known kind.
  const plain = { key: 'k', n: 3, none: null, list: [one], unknownKind };

  const resolved = resolveBehaviorsInObject({ ...plain, text });

  // Functions are equal only if they are the same one, so this also shows that the second
  // resolving returns the kept result.
  expect(resolved).toEqual({ ...plain, text: resolveBehavior(text) });
  expect(resolveBehavior(text)()).toBe('11');
  // One success for several calls, and none apart for the input.
  expect(metrics.values('resolveBehavior', 'SuccessRate')).toEqual([1]);
});

/**
 * Builds the payload by hand, so that any callback name can be tried.
 */
const named = (callbackName: string) =>
  createBehaviorPayload(CustomCallbackBehavior.Id, { packageName: 'TestPackageA', callbackName });

// Plain objects inherit 'constructor', so the first case shows that an inherited name isn't taken
// for a callback. In the last one the chain itself is known, but a step inside it isn't.
test.each([
  [named('constructor'), 'in manifest: TestPackageA:constructor', 'SubProcessorUncategorizedError'],
  [createBehaviorPayload(ChainingBehavior.Id, {}), 'wrong form', 'SubProcessorIllegalPayloadError'],
  [
    ChainingBehavior.createPayload('asyncSeq').then(unknownKind).final(),
    'There is no behaviour',
    'SubProcessorUnknownError',
  ],
])('bad data is refused and counted, for its kind too (%#)', (payload, message, counter) => {
  expect(() => resolveBehavior(payload)).toThrow(message);
  expect(metrics.values('resolveBehavior', counter)).toEqual([1]);
  expect(metrics.values(`resolveBehavior.${payload.name}`, counter)).toEqual([1]);
});

// The kind that is asked for is known here and its input isn't, so the failure is counted as a
// missing ID and not as a handler's error.
test('an input of no known kind is refused', () => {
  expect(() => resolveBehavior(select(unknownKind, 'state'))).toThrow('There is no behaviour');
  expect(metrics.values('resolveBehavior', 'BehaviorIdNotFound')).toEqual([1]);
});

test("a chain's steps take the result of the step that they were added to", async () => {
  const append = (letter: string) => constant(async (text: string) => text + letter);
  // A function, as each case needs a chain of its own that hasn't been finalized.
  const start = () => ChainingBehavior.createPayload('asyncSeq').then(append('a'));

  expect(await run(start().then(append('b')).final(), '>')).toBe('>ab');

  // Both 'b' and 'c' are added to the step with 'a', and the later one replaces the earlier: '>'
  // becomes '>a' and then '>ac'. Finalizing the chain through its last step also closes it for the
  // steps before.
  const forked = start();
  forked.then(append('b'));
  expect(await run(forked.then(append('c')).final(), '>')).toBe('>ac');
  expect(() => forked.then(append('d'))).toThrow('the chain has been finalized');
  expect(() => forked.final()).toThrow('the chain has been finalized');
});

test('a failing step ends its chain', async () => {
  const later = vi.fn();
  const chain = ChainingBehavior.createPayload('asyncSeq')
    .then(constant(() => Promise.reject(new Error('Refused'))))
    .then(constant(later))
    .final();

  await expect(run(chain, undefined)).rejects.toThrow('Refused');
  expect(later).not.toHaveBeenCalled();
});

// The payloads are compared as JSON. If the bridge made a new reference each time, the set would
// hold more than two texts.
test('the bridge holds each picture once, however often it is given', () => {
  const payloads = range(0, 1000).flatMap(() =>
    [IcoSayra, IcoBluetooth].map((icon) =>
      JSON.stringify(BridgeBehavior.createPayload.RivuzeSvg(icon)),
    ),
  );

  // Parsed copies carry no kept result, so each picture really has to be found again through the
  // bridge.
  const pictures = [...new Set(payloads)].map((text) => resolveBehavior(JSON.parse(text))());
  expect(pictures).toEqual([IcoSayra, IcoBluetooth]);
});

const withProfile = (userProfile: UserProfile, ...slot: Parameters<typeof localSlot>) => (
  <UserProfileDataContext value={{ ...emptyUserProfileData, userProfile }}>
    {localSlot(...slot)}
  </UserProfileDataContext>
);

test('texts follow the profile, and are empty where it is', async () => {
  // A path of three behaviors: the data, the profile in it and the wrist in that. The guard around
  // it takes a missing wrist.
  const data = callback('RivuzeShellPlatform', 'useUserProfileData').take();
  const wrist = select(select(data, 'userProfile'), 'rosselWrist');
  const guarded = callback('RivuzeSettingsShell', 'guardUndefinedString').take(wrist);
  const widgets = [sex, guarded].map((text, index) =>
    DynamicTextExampleWidget.createPlacement({ key: `k${index}`, text }),
  );

  // An empty profile must give empty texts without an error in the log.
  const { container, rerender } = await show(withProfile({}, widgets));
  expect(container.textContent).toBe('');
  expect(log.messages({ level: 'error' })).toEqual([]);

  // The widgets are the same objects as before and only the context differs, so the new texts show
  // that kept results still read present values.
  rerender(withProfile({ sex: Sex.Female, rosselWrist: 'Left' }, widgets));
  expect(container.textContent).toBe('FemaleLeft');
});

// The banner goes from no behaviors to two and then to one. React reports a changed order of hooks
// through console.error, so the spy must stay silent.
test('a refreshed widget may have another number of behaviours, and stays mounted', async () => {
  const complaints = vi.spyOn(console, 'error');
  const banner = (headerText: string | BehaviorPayload, bodyText: string | BehaviorPayload) =>
    withProfile({ sex: Sex.Male }, [
      BannerWidget.createPlacement({ key: 'k', headerText, bodyText }),
    ]);
  const { getByTestId, rerender } = await show(banner('A', 'b'));
  const first = getByTestId('k');

  // The element from the first drawing is checked again. Had the widget been mounted anew, this
  // one would still hold the old text.
  rerender(banner(sex, sex));
  expect(first.textContent).toBe('MaleMale');
  rerender(banner('A', sex));
  expect(first.textContent).toBe('AMale');
  expect(complaints).not.toHaveBeenCalled();
});

// The behavior resolves without trouble, and its value, an object, fails only when it's drawn as
// text. The neighbor 'a' must still appear.
test("a widget whose behaviour gives what it can't draw is missing, and takes no page down", async () => {
  const broken = DynamicTextExampleWidget.createPlacement({ key: 'k', text: constant({}) });

  const { container } = await show(localSlot([broken, ...texts('a')]));

  expect(container.textContent).toBe('a');
  expect(log.messages({ level: 'error' })).toEqual([expect.stringContaining('invalid text')]);
});
