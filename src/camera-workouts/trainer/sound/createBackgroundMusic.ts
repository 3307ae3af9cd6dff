/*
 * Keeps music playing that suits the stage of the workout. When the category changes, a random
 * track starts on the new category's player and the old one fades out; when a track finishes, the
 * next is drawn. `goOn` is the common way back after a pause, a failure or the mounting of the
 * players: it resumes the loaded track or draws another. These paths share the category, the pause
 * and whether a track is loaded, so these have to be updated before `goOn` is called.
 */
import type { AudioPlayerName, BaseServices } from '#camera-workouts/base';
import { assetUriOf } from '#camera-workouts/content';
import { getMusic, isMusicPaused, type MusicCategory } from '#camera-workouts/rules';
import { getAiwState } from '#camera-workouts/slice';
import { listPickRandom } from '#camera-workouts/vocabulary';
import { ONE_SECOND_MS } from '#platform/utilities';

import type { AudioControl } from './AudioControl';

/**
 * The player for each category. They alternate, so that new music can begin while the old one fades
 * out.
 */
const AUDIO_PLAYER_NAME_BY_CATEGORY: Readonly<Record<MusicCategory, AudioPlayerName>> = {
  warmup: 'Music1',
  workout: 'Music2',
  cooldown: 'Music1',
};

/**
 * For this time both tracks are heard, before the old one begins to fade.
 */
const FADE_DELAY_MS = 500;

interface Services extends Pick<BaseServices, 'logger' | 'statumState' | 'timeouts'> {
  audioControl: AudioControl;
}

/** Plays random tracks from the category for the current stage. */
export function createBackgroundMusic(services: Services): { goOn(): void } {
  const { audioControl, statumState, timeouts } = services;
  const log = services.logger.withTag('InteractiveAudio');
  let category: MusicCategory | null = null;
  let isPaused = false;
  let isPieceLoaded = false;
  let cancelWait = () => {};
  /** Tracks that have failed aren't tried again in this workout. */
  const failed = new Set<string>();
  let failuresInARow = 0;

  /** Chooses a random track, without those that can't be played. */
  function drawPiece(audioType: MusicCategory) {
    const { audioCollection, sounds } = getAiwState().assets;
    const pieces = audioCollection.filter(
      (sound) =>
        sound.audioFamily === 'background_music' &&
        sound.audioType === audioType &&
        !failed.has(sound.mediaId),
    );
    const piece = listPickRandom(pieces);
    // With no track left in the category, the music stays silent.
    if (!piece) return undefined;
    const uri = assetUriOf(sounds, piece.mediaId);
    if (uri) return { uri, name: piece.filename, mediaId: piece.mediaId };
    log.error(`Background music audio asset not available: ${JSON.stringify(piece)}`);
    failed.add(piece.mediaId);
    // The track just added to `failed` is no longer a candidate, so this ends at the latest when
    // none is left.
    return drawPiece(audioType);
  }

  function playRandomBackgroundMusic() {
    const playing = category;
    const player = playing && AUDIO_PLAYER_NAME_BY_CATEGORY[playing];
    // If this returns early, `isPieceLoaded` stays false, so a later `goOn` draws a track.
    if (!player || isPaused || !audioControl.getAudioPlayerIfActive(player)) return;
    const track = drawPiece(playing);
    if (!track) return;

    isPieceLoaded = true;
    audioControl.play(player, track, (isFinished, hasFailed) => {
      log.debug(`${track.name} was ${isFinished ? 'finished' : 'halted'}`);
      // A track of an earlier category may end long after the change. Its report must not clear
      // the flag for the current one.
      if (category !== playing) return;
      isPieceLoaded = false;
      // A stopped track has no successor here. If the players were unmounted, `goOn` starts the
      // music when they are back.
      if (!isFinished) return;
      failuresInARow = hasFailed ? failuresInARow + 1 : 0;
      if (!hasFailed) return playRandomBackgroundMusic();
      failed.add(track.mediaId);
      // The wait grows with failures in a row: one second, then two, then three. A track that
      // plays to its end resets it. If the workout is paused when the wait is over, `goOn` does
      // nothing and the end of the pause calls it again.
      cancelWait = timeouts.setTimeout('next music', goOn, failuresInARow * ONE_SECOND_MS);
    });
  }

  function goOn() {
    if (!category || isPaused) return;
    if (isPieceLoaded) audioControl.unpause(AUDIO_PLAYER_NAME_BY_CATEGORY[category]);
    else playRandomBackgroundMusic();
  }

  function fadeOut(player: AudioPlayerName) {
    // Warm-up and cool-down share `Music1`, so the check has to be made after the delay and not
    // before.
    const end = () => {
      // By now, the player may be needed again.
      if (category && AUDIO_PLAYER_NAME_BY_CATEGORY[category] === player) return;
      // A paused track can't fade, as the audio control ignores that order, so it is stopped at
      // once.
      if (audioControl.isPlaying(player)) audioControl.fadeToStop(player);
      else audioControl.stop(player);
    };
    timeouts.setTimeout(`fade ${player}`, end, FADE_DELAY_MS);
  }

  statumState.subscribeWith(
    'audio.music',
    ({ experienceState }) => getMusic(experienceState),
    (next) => {
      // `undefined` leaves the music as it is, while `null` ends it.
      if (next === undefined || next === category) return;
      const before = category;
      category = next;
      isPieceLoaded = false;
      cancelWait();
      if (!next) log.info('Fading and stopping background music');
      else if (!before) log.info(`Starting to play random background music, category ${next}`);
      else log.info(`Fading existing ${before} music, switching to ${next} music`);
      // The category must be set by now, as both this call and the delayed fade read it.
      playRandomBackgroundMusic();
      if (before) fadeOut(AUDIO_PLAYER_NAME_BY_CATEGORY[before]);
    },
  );
  statumState.subscribeWith(
    'audio.musicPause',
    ({ experienceState }) => isMusicPaused(experienceState),
    (next) => {
      isPaused = next;
      if (!isPaused) return goOn();
      // Both players are paused, as the old one may still be fading out.
      audioControl.pause('Music1');
      audioControl.pause('Music2');
    },
  );
  return { goOn };
}
