/** Fixed texts and names that the screens show. */
export class QGameConst {
  static readonly ScreenWidth = 750;
  static readonly ScreenHeight = 1334;
  /** The game's mark at a market service: two numbers. Nothing asks for it. */
  static readonly GameMark = '0-0';
  /** Nothing asks for it: the game's limits don't come from a service. */
  static readonly OnlineConfigUrl = '';

  /** By multiplier 1 to 4. */
  static readonly ScoreDesc = ['', '不错', '好', '极好', '完美'];
  /** By prop: 0 ruler, 1 saw, 2 hammer. */
  static readonly PropName = ['尺子', '锯子', '锤子'];
  static readonly RoleName = ['男孩', '女孩', '矿工', '警察', '男士', '圣诞老人', '女士', '牛仔'];
  /** 1 male, 2 female: whose voice a character has. */
  static readonly RoleSex = [1, 2, 1, 1, 1, 1, 2, 1];
  /** By model, not by rescue order. */
  static readonly PetName = ['鼠', '牛', '虎', '兔', '龙', '蛇', '马', '羊', '猴', '鸡', '狗', '猪'];
}
