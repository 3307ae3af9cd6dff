export interface AlarmTonePlayerHandle {
  playFromTheStart(): void;
  pause(): void;
}

/** Plays the samples, one at a time. */
export interface AlarmToneAudioControl {
  setAudioPlayerRef(toneId: string, player: AlarmTonePlayerHandle | null): void;
  /** Plays a tone. Without a player for it, nothing happens. */
  play(toneId: string): void;
  stopAllPlayers(): void;
}

export function createAlarmToneAudioControl(): AlarmToneAudioControl {
  const players = new Map<string, AlarmTonePlayerHandle>();

  function stopAllPlayers() {
    for (const player of players.values()) player.pause();
  }

  return {
    setAudioPlayerRef(toneId, player) {
      if (player) players.set(toneId, player);
      else players.delete(toneId);
    },
    play(toneId) {
      const player = players.get(toneId);
      if (!player) return;
      stopAllPlayers();
      player.playFromTheStart();
    },
    stopAllPlayers,
  };
}
