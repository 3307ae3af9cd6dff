/*
 * Simulates the capture of a turning body, from the search for a person to the last film. Pictures
 * arrive through `owner.see` and go to `look` until a twirl film runs, then to `turn`, which takes
 * a frame of each side. A change of phase in `adjust` switches between the two. Frames and films
 * are stored through one promise chain, and `isOpen` guards both storing and reporting, so nothing
 * is sent after a failure or `close`.
 */
import { toUint8Array } from 'js-base64';

import type { TwirlCommand, TwirlFeedback, TwirlReport, TwirlSettings } from '#native';
import { takeStep } from '#simulator/steps';

import { fromBytes, storeFile } from '../modules/files/fileStore';
import bodyFrames from './bodyFrames.json';
import * as camera from './camera';
import { describeCamera, describeFilm } from './describeTwirl';
import { orderPerson } from './person';
import { CUT_OFF_MS, readTwirl } from './readTwirl';
import type { Scene, Side } from './scene';

/** How long a side has to be seen before its frame is taken. */
const STEADY_MS = 400;
const EXPOSURE_MS = 1000;
/** How long filming goes on after the last side, if the application doesn't end the turn. */
const LAST_SIDE_MS = 1500;
const BYTES_PER_SECOND = 250_000;

const FRAMES = {
  front: 'frontImage',
  left: 'leftImage',
  back: 'backImage',
  right: 'rightImage',
} as const satisfies Record<Side, string>;

type FilmType = 'preTwirl' | 'twirl';

export type TwirlCapture = ReturnType<typeof createTwirlCapture>;

/** Whether this side comes next. The order is front, one side, back, the other side. */
function isNext(side: Side, seen: readonly Side[]): boolean {
  const isAside = side === 'left' || side === 'right';
  if (seen.includes(side)) return false;
  // After one side seen, left and right both fit; after three, the check above leaves only the one
  // not yet taken.
  return seen.length % 2 === 1 ? isAside : side === (seen.length === 0 ? 'front' : 'back');
}

/** What one `TwirlView` does, from its first moment to its last. */
export function createTwirlCapture(first: TwirlSettings, send: (report: TwirlReport) => void) {
  let settings = first;
  let isOpen = true;
  let search: 'full' | 'toKnees' | null = null;
  let film: { type: FilmType; path: string; since: number } | null = null;

  let feedback: TwirlFeedback | null = null;
  let cutOffSince: number | null = null;
  let foundSince: number | null = null;
  let isExposed = false;

  let seenSides: readonly Side[] = [];
  let steady: { side: Side; since: number } | null = null;
  let lastSideAt: number | null = null;

  /** Files are written one after another, and their events are sent in that order. */
  let writing = Promise.resolve();

  const owner: camera.CameraOwner = {
    name: 'TwirlView',
    see: (scene, now) => (film?.type === 'twirl' ? turn(scene, now) : look(scene, now)),
    lose: (code) => fail(code, 'The phone has no camera for the application now.'),
  };

  // After the view has closed or failed, reports are dropped here, so callers needn't check.
  function tell(report: TwirlReport) {
    if (isOpen) send(report);
  }

  function fail(code: string, message: string) {
    camera.closeCamera(owner);
    // The error has to go out before `isOpen` falls, or `tell` would drop it.
    tell({ kind: 'error', error: { code, message } });
    isOpen = false;
  }

  /** Writes a file while the view exists. A file written later would stay for good. */
  function write(step: string, store: () => void, report: () => TwirlReport) {
    // Each link catches its own error, so a failed step doesn't leave the chain rejected for the
    // writes behind it.
    writing = writing.then(async () => {
      try {
        await takeStep(`Camera.${step}`, () => {
          // Checked again when the step runs, since the view may have closed while this write
          // waited its turn.
          if (isOpen) store();
        });
        tell(report());
      } catch (error) {
        if (isOpen) fail('STORAGE', String(error));
      }
    });
  }

  function startFilm(type: FilmType) {
    const since = Date.now();
    const path = `${settings.directory}/${type}-${since}.mp4`;
    film = { type, path, since };
    camera.setRecording(owner, true);
    try {
      // The file exists with size 0 from the start; `endFilm` stores it again under the same path
      // with its final size.
      storeFile(path, { size: 0, shows: type });
    } catch (error) {
      fail('STORAGE', String(error));
    }
  }

  function endFilm() {
    if (!film) return;
    const { type, path, since } = film;
    film = null;
    camera.setRecording(owner, false);

    const ms = Date.now() - since;
    // A film of 2400 ms gets 600,000 bytes and is shown as 2 seconds; a very short one still
    // counts as 1 second.
    const size = Math.round((ms / 1000) * BYTES_PER_SECOND);
    const seconds = Math.max(1, Math.round(ms / 1000));
    const found = type === 'twirl' ? { sides: seenSides } : { pose: feedback };
    const video = {
      type,
      uri: `file://${path}`,
      timestamp: since,
      cameraMetadata: describeCamera(),
      sessionMetadata: describeFilm(ms, found),
    };
    write(
      `film ${type}`,
      () => storeFile(path, { size, shows: `${type}-${seconds}s.mp4` }),
      () => ({ kind: 'video', video }),
    );
  }

  function look(scene: Scene, now: number) {
    if (!search) return;
    if (!film) startFilm('preTwirl');

    const read = readTwirl(scene, search === 'toKnees');
    // Remembers when the body was first cut off, and any other reading resets it. Until
    // `CUT_OFF_MS` has passed, the application is told "searching", so a person just stepping in
    // isn't told to move the phone.
    cutOffSince = read === 'phonePlacement' ? (cutOffSince ?? now) : null;
    const isPassing = cutOffSince !== null && now - cutOffSince < CUT_OFF_MS;
    const next = isPassing ? 'searching' : read;
    if (next !== feedback) tell({ kind: 'feedback', feedback: next });
    feedback = next;

    // Losing the pose restarts the wait for the exposure.
    foundSince = next === 'poseFound' ? (foundSince ?? now) : null;
    const { exposureDelayMs } = camera.fateOfCamera();
    // Told once in a view, since `isExposed` isn't reset by a new search. With a delay of 500 ms,
    // the pose must hold for 1500 ms; with Infinity, the condition never lets it through.
    if (isExposed || foundSince === null || now - foundSince < EXPOSURE_MS + exposureDelayMs)
      return;
    isExposed = true;
    const adjustmentPoint = { x: 0.5, y: 0.4 };
    const exposureAdjustmentTimes = [now - foundSince];
    tell({
      kind: 'exposure',
      adjustment: { adjusted: true, adjustmentPoint, exposureAdjustmentTimes },
    });
  }

  function takeFrame(side: Side) {
    const orientation = FRAMES[side];
    const { skippedSides } = camera.fateOfCamera();
    // The side already counts as seen, so the turn goes on without this frame. The order to skip
    // is used up here.
    if (skippedSides.includes(orientation)) {
      camera.changeFate({ skippedSides: skippedSides.filter((one) => one !== orientation) });
      return;
    }
    const timestamp = Date.now();
    const path = `${settings.directory}/${orientation}-${timestamp}.jpg`;
    const frame = { orientation, uri: `file://${path}`, timestamp, metadata: describeCamera() };
    write(
      `frame ${orientation}`,
      () => storeFile(path, fromBytes(toUint8Array(bodyFrames[orientation]))),
      () => ({ kind: 'frame', frame }),
    );
  }

  function turn(scene: Scene, now: number) {
    const side = scene.light > 0 && scene.standing === 'inFrame' ? scene.facing : null;
    // A new side starts its own wait, and a dark picture or a person out of the frame clears it.
    // At a picture every 100 ms, a side is taken at about the fifth in a row.
    if (side !== steady?.side) steady = side && { side, since: now };
    if (steady && isNext(steady.side, seenSides) && now - steady.since >= STEADY_MS) {
      seenSides = [...seenSides, steady.side];
      takeFrame(steady.side);
      if (seenSides.length === 4) lastSideAt = now;
    }

    // An early end waits for the first side, so the turn doesn't stop with nothing seen. The flag
    // is cleared, so it applies to one turn.
    const isCutShort = camera.fateOfCamera().endsTurnEarly && seenSides.length > 0;
    if (isCutShort) camera.changeFate({ endsTurnEarly: false });
    if (isCutShort || (lastSideAt !== null && now - lastSideAt >= LAST_SIDE_MS)) endTurn();
  }

  function end() {
    search = null;
    endFilm();
    camera.closeCamera(owner);
  }

  function endTurn() {
    if (film?.type !== 'twirl') return;
    // Queued before `end` queues the film, so "turnEnd" comes after the frames but before the
    // twirl's video.
    writing = writing.then(() => tell({ kind: 'turnEnd' }));
    end();
  }

  const commands: Record<TwirlCommand, () => void> = {
    startFullBodyDetection: () => startSearch('full'),
    startHeadToKneeDetection: () => startSearch('toKnees'),
    stopPreTwirl() {
      // Ignored once the twirl is being filmed, so a late stop of the search can't cut the turn
      // short.
      if (film?.type !== 'twirl') end();
    },
    stopTwirl: endTurn,
  };

  function startSearch(kind: 'full' | 'toKnees') {
    search = kind;
    // Cleared so that the first reading of the new search is told even if it equals the last one.
    feedback = null;
    cutOffSince = null;
    foundSince = null;
    orderPerson('stepIn');
  }

  // If the camera is already taken, `lose` runs during this call, so `send` may get an error
  // before the caller has the returned object.
  void camera.openCamera(owner);

  return {
    adjust(next: TwirlSettings) {
      const begins = next.phase === 'twirl' && settings.phase === 'preTwirl';
      settings = next;
      if (!begins || !camera.hasCamera(owner)) return;
      // The search's film must end first, because `startFilm` overwrites `film` and its video
      // would never be written.
      endFilm();
      startFilm('twirl');
    },
    command: (name: TwirlCommand) => commands[name](),
    /** A film that is being recorded stays as it is. */
    close() {
      // Set first, so writes still waiting in the chain neither store nor report anything.
      isOpen = false;
      camera.closeCamera(owner);
    },
  };
}
