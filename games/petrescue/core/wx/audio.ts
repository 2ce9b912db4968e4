import { type HostSound, onHost } from '../../framework/host';

/** Sounds that a mini-game host plays, by file. */
const dicAudioContext = new Map<string, HostSound>();

export function playOnHost(src: string, loop: boolean): void {
  onHost('QSoundMgr.playSfx', (host) => {
    stopOnHost(src);
    dicAudioContext.set(src, Object.assign(host.createInnerAudioContext(), { src, loop, autoplay: true }));
  });
}

/** Without a file: all. */
export function stopOnHost(src?: string): void {
  for (const [file, sound] of dicAudioContext) {
    if (src !== undefined && file !== src) continue;
    sound.stop();
    sound.destroy();
    dicAudioContext.delete(file);
  }
}
