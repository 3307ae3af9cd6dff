import { CameraManager } from '#native';

/** The camera does one thing after the other: a film is closed before the next one begins. */
export function createFilming() {
  let last: Promise<unknown> = Promise.resolve();

  function inTurn<Result>(act: () => Promise<Result>): Promise<Result> {
    const done = last.then(act);
    last = done.catch(() => {});
    return done;
  }

  return {
    start: (directory: string) => inTurn(() => CameraManager.startRecordVideo(directory)),
    /** Answers where the film lies. */
    stop: () => inTurn(() => CameraManager.stopRecordVideo()),
    /** Turns the camera off, also for the page's own view of it. */
    release: () => inTurn(() => CameraManager.stopModule()),
  };
}

export type Filming = ReturnType<typeof createFilming>;
