import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';

const MUSIC_VOLUME = 0.6;
const MUSIC_START = 0.2;

/** What is seen and heard of a fight with a boss: its bar, and its music. */
export class BossFight {
  on = false;

  constructor(
    /** Which name the bar shows: 0 = dog, 1 = panda. */
    private readonly boss: number,
  ) {}

  /** Called at every hit: the deer's death stops the music, and the first hit after its revival starts it again. */
  begin(): void {
    const audio = AudioManager.instance;
    if (!GlobalUnit.gameOver && !audio.isLooping(ESoundName.bossBGM))
      audio.playSound(ESoundName.bossBGM, 0, undefined, MUSIC_START, MUSIC_VOLUME);
    if (this.on) return;
    this.on = true;
    MesManager.instance.event3d(EEventScene.bossStartAtt, this.boss);
  }

  hurt(hp: number): void {
    MesManager.instance.event3d(EEventScene.bossHpChange, hp);
  }

  end(): void {
    if (!this.on) return;
    this.on = false;
    MesManager.instance.event3d(EEventScene.bossEndAtt);
    AudioManager.instance.stopSound(ESoundName.bossBGM);
  }
}
