import { stage } from '#engine';
import { type Answer, type HostFunctions, tell } from './hostCalls';

/** What a host's own player can do. */
interface MusicPlayer {
  src: string;
  loop: boolean;
  play(): void;
  pause(): void;
  stop(): void;
}

const host = (): HostFunctions | undefined => (globalThis as unknown as { qg?: HostFunctions }).qg;

function play(src: string, loop: boolean): MusicPlayer | undefined {
  const player: MusicPlayer | undefined = host()?.createInnerAudioContext();
  if (player) Object.assign(player, { src, loop }).play();
  return player;
}

/** For games in the quick-game apps: music by the host's own players. Elsewhere all of it does nothing. */
export const qgTools = {
  /** The music that was started. */
  channels: [] as MusicPlayer[],

  /** One piece at a time. */
  PlayMusic(url: string): MusicPlayer | undefined {
    qgTools.StopMusic();
    const player = play(url, true);
    if (player) qgTools.channels.push(player);
    return player;
  },
  StopMusic(): void {
    qgTools.each('stop');
    qgTools.channels.length = 0;
  },
  PauseMusic(): void {
    qgTools.each('pause');
  },
  ResumeMusic(): void {
    qgTools.each('play');
  },
  PlaySound(url: string, _loop = true): void {
    play(url, false);
  },
  /** The last one first. */
  each(action: 'play' | 'pause' | 'stop'): void {
    for (const player of [...qgTools.channels].reverse()) tell(player as unknown as HostFunctions, action);
  },

  /** A page that knows its screen better than the engine says so by `getAdapterInfo`. */
  ScreenAdaptation({ width, height, scaleMode }: Record<'width' | 'height' | 'scaleMode', unknown>): void {
    const { getAdapterInfo } = globalThis as unknown as { getAdapterInfo?: (config: object) => Answer };
    if (typeof getAdapterInfo !== 'function') return;
    const { w, h, rw, rh, scaleX, scaleY } = getAdapterInfo({ width, height, scaleMode });
    Object.assign(stage, { designWidth: w, designHeight: h, width: rw, height: rh, scaleX, scaleY });
  },
};
