import { Script, stage } from '#engine';
import { createFromPrefab } from '../../core/prefab';
import { fillParent, shield } from '../../core/shield';
import { facade } from '../../facade';
import { ageOf } from './ages';
import { showLongText } from './longText';

const notice = (
  age: number,
): string => `     1.本游戏玩法简单，没有写实的战斗画面，也没有角色之间的关系、情节和故事背景，适用于年满${age}周岁及以上的用户，建议${age}周岁（含）至18周岁（不含）的未成年人在家长监护下使用本游戏。

    2.本游戏没有改编自真实历史或真实事件的内容，没有人物养成系统，没有基于图片和语音的陌生人社交功能，也没有帮派功能。

    3.本游戏有用户实名认证系统，认证为未成年人的用户将接受以下管理：游戏中如有付费内容，未成年人按游戏设置不能付费；按照国家有关规定，未满8周岁的用户不能付费；8周岁以上未满16周岁的未成年人用户，单次付费金额不超过50元人民币，每月累计不超过200元人民币；16周岁以上的未成年人用户，单次付费金额不超过100元人民币，每月累计不超过400元人民币。

    未成年人用户仅可在周五、周六、周日和法定节假日每日20时至21时使用网络游戏服务一小时，其他时间均不向其提供游戏服务。`;

/** Tells for which age the game is made, and how minors may play. */
export class vorlek_AgeAppropriate extends Script {
  override onAwake(): void {
    const { owner } = this;
    fillParent(owner);
    shield(owner);
    const box = owner.child('bg')!;
    const panel = box.child('panel')!;
    const close = box.child('closeBtn')!;
    close.on('click', owner.destroy, owner);

    const isLying = stage.width > stage.height;
    if (isLying) {
      Object.assign(box, { width: 750, height: 600 });
      // Inside the box's frame on all sides.
      Object.assign(panel, { width: box.width - 2 * panel.x, height: box.height - panel.y - 52 });
      close.x = box.width - 85;
    }
    const scale = Math.min(stage.width, stage.height) / 750;
    Object.assign(box, { scaleX: scale, scaleY: scale });

    const age = ageOf(facade.ageAppropriate);
    if (age) showLongText(panel, notice(age), { fontSize: 24 });
  }
}

export async function openAgeNotice(): Promise<void> {
  const view = await createFromPrefab('sdkPref/privacy/vorlek_ageAppropriate.json');
  if (view) facade.sdkRoot?.add(view);
}
