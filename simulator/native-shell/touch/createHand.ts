import type { Examiner } from '../checks/createExaminer';
import type { Shell } from '../startShell';
import { textIn, type ViewNode, viewsIn } from '../views/ViewNode';
import { nameOf, roleOf } from './describeControl';
import { fingerOn } from './fingerOn';
import { pause } from './pause';
import { isDisabled, viewsInFront } from './viewsInFront';
import { waitFor } from './waitFor';

const PATIENCE_MS = 60_000;
const TOUCH_MS = 60;

const LOOK_MS = 100;
const QUIET_LOOKS = 4;
const MOST_LOOKS = 50;

type Name = string | RegExp;

/** A person's touches on the phone. Each waits until it is possible. */
export interface Hand {
  see(text: Name): Promise<void>;
  press(name: Name, role?: string): Promise<void>;
  /** Touches a text, and so the card that shows it. */
  touch(text: Name): Promise<void>;
  fill(name: Name, text: string): Promise<void>;
  choose(name: Name, label: string): Promise<void>;
  /** Picks a date in Android's dialog, or on the wheel of iOS. */
  pickDate(isoDate: string): Promise<void>;
  /** Waits for anything else, such as one of the phone's own pages. */
  waitFor(what: string, look: () => boolean): Promise<void>;
  /** The texts on the phone's screen, line by line. */
  read(): string;
  /** Waits until the phone shows something, and then doesn't change for a while. */
  rest(): Promise<void>;
}

const matches = (text: string, name: Name) =>
  typeof name === 'string' ? text === name : name.test(text);

/** Each page is examined before it is left by a touch. */
export function createHand(shell: Shell, examiner: Examiner): Hand {
  const { screen, dispatch, datePickers } = shell;

  function read(): string {
    const spoken = new Set<ViewNode>();
    return viewsInFront(screen.root())
      .flatMap((view) => {
        const role = roleOf(view);
        if (role) {
          for (const inner of viewsIn(view)) spoken.add(inner);
          return [`[${role}] ${nameOf(view)}${isDisabled(view) ? ' (disabled)' : ''}`];
        }
        return view.kind === 'RCTText' && !spoken.has(view) ? [textIn(view)] : [];
      })
      .join('\n');
  }

  /** Whether a finger can be put on the view. Something else may cover it for a moment. */
  const isInReach = (view: ViewNode) => fingerOn(screen, view)?.isOnView === true;

  const find = (what: string, look: (view: ViewNode) => boolean) =>
    waitFor(shell, what, PATIENCE_MS, () => viewsInFront(screen.root()).find(look), read);

  const findControl = (role: string, name: Name) =>
    find(
      `${role} "${String(name)}"`,
      (view) =>
        roleOf(view) === role &&
        matches(nameOf(view), name) &&
        !isDisabled(view) &&
        isInReach(view),
    );

  const isShown = (view: ViewNode, text: Name) =>
    view.kind === 'RCTText' && matches(textIn(view), text);

  async function touch(view: ViewNode) {
    const first = fingerOn(screen, view);
    const target = first?.touched?.view.tag ?? view.tag;

    const send = (eventName: string, isDown: boolean) => {
      // Android counts the location from whatever is under the finger by then.
      const under = shell.system === 'android' ? fingerOn(screen, view) : undefined;
      const { pageX, pageY, touched } = under ?? first ?? {};
      const finger = {
        pageX,
        pageY,
        locationX: touched?.locationX,
        locationY: touched?.locationY,
        identifier: 0,
        target,
        timestamp: performance.now(),
        force: 0,
      };
      const touches = isDown ? [finger] : [];
      const payload = { ...finger, touches, targetTouches: touches, changedTouches: [finger] };
      dispatch(screen.find(target)?.view, eventName, payload);
    };
    send('topTouchStart', true);
    await pause(TOUCH_MS);
    send('topTouchEnd', false);
  }

  async function examineAndTouch(view: ViewNode) {
    await examiner.examineScreen(screen);
    await touch(view);
  }

  return {
    read,
    async waitFor(what, look) {
      await waitFor(shell, what, PATIENCE_MS, () => look() || undefined, read);
    },
    async see(text) {
      await find(`text "${String(text)}"`, (view) => isShown(view, text));
    },
    press: async (name, role = 'button') => examineAndTouch(await findControl(role, name)),
    async touch(text) {
      const what = `text "${String(text)}" in reach`;
      await examineAndTouch(await find(what, (view) => isShown(view, text) && isInReach(view)));
    },
    async rest() {
      let seen = '';
      for (let quiet = 0, looks = 0; quiet < QUIET_LOOKS && looks < MOST_LOOKS; looks += 1) {
        await Promise.race([pause(LOOK_MS), shell.failure]);
        const now = read();
        quiet = now !== '' && now === seen ? quiet + 1 : 0;
        seen = now;
      }
    },
    async fill(name, text) {
      const { tag } = await findControl('textbox', name);
      const payload = { target: tag, text, eventCount: 1 };
      for (const eventName of ['topFocus', 'topChange', 'topEndEditing', 'topBlur']) {
        dispatch(screen.find(tag)?.view, eventName, payload);
      }
    },
    async choose(name, label) {
      const picker = await findControl('picker', name);
      const items = Array.isArray(picker.props.items) ? picker.props.items : [];
      const position = items.findIndex((item: { label: string }) => item.label === label);
      if (position < 0) throw new Error(`"${nameOf(picker)}" offers no "${label}".`);
      if (shell.system === 'android') dispatch(picker, 'topSelect', { position });
      else dispatch(picker, 'topChange', { newIndex: position, newValue: items[position].value });
    },
    async pickDate(isoDate) {
      const date = new Date(`${isoDate}T00:00:00Z`);
      if (shell.system === 'android') {
        const isOpen = () => datePickers.isOpen() || undefined;
        await waitFor(shell, 'dialog for a date', PATIENCE_MS, isOpen, read);
        datePickers.choose(date);
        return;
      }
      const wheel = await find('wheel for a date', (view) => roleOf(view) === 'datepicker');
      dispatch(wheel, 'topChange', { timestamp: date.getTime(), utcOffset: 0 });
    },
  };
}
