import { Label, type Node, type Panel, Script, timer } from '#engine';
import { SdkConfig } from '../../ads/SdkConfig';
import { fillParent, shield } from '../../core/shield';
import { facade } from '../../facade';
import { dumpTree } from './dumpTree';

/** The testers' inspector: the SDK's log lines in a corner, and all parameters in force on a page of their own. */
export class SdkDebug extends Script {
  private bottom = 0;
  private readonly lines: Node[] = [];

  override onAwake(): void {
    fillParent(this.owner);
    Object.assign(this.node('version'), { text: ` ${facade.sdkVersion}/${facade.sdk?.ptVersion}` });
    this.node('clear').on('click', this.clear, this);
    this.node('check').on('click', this.showParameters, this);
    this.node('close').on('click', this.owner.destroy, this.owner);
    const detail = this.node('detail');
    shield(detail);
    detail.child('close')?.on('click', () => {
      detail.visible = false;
    });
  }

  addTitle(title: string, color = '#FFFFFF'): void {
    const panel = this.node('panel') as Panel;
    if (!panel.visible) return;
    const line = new Label(title);
    Object.assign(line, {
      color,
      fontSize: 25,
      x: 8,
      width: panel.width - 16,
      wrap: true,
      y: this.bottom + 10,
    });
    panel.add(line);
    this.lines.push(line);
    this.bottom = line.y + line.height;
    panel.scrollTo(panel.scrollRoom);
  }

  private clear(): void {
    for (const line of this.lines.splice(0)) line.destroy();
    this.bottom = 0;
    (this.node('panel') as Panel).scrollTo(0);
  }

  private showParameters(): void {
    facade.logInfo('data', facade.onlineData);
    if (!facade.onlineData) return;
    const detail = this.node('detail');
    detail.visible = true;
    // The text is long: the page shows first.
    timer.once(100, this, () => {
      Object.assign(this.node('detailTxt'), { text: describe() });
    });
  }

  private node(name: string): Node {
    const node = this.owner.child('info')?.find(name) ?? this.owner.find(name);
    if (!node) throw new Error(`the inspector has no "${name}"`);
    return node;
  }
}

function describe(): string {
  const extra = facade.getExtraData();
  const lines = [
    `umid : ${facade.getQGameId()}`,
    `uuid : ${facade.getOpenIdUuid()}`,
    `openid : ${facade.getOpenid()}`,
    `usertype : ${facade.getUserType()}`,
    `生效的插屏 : ${SdkConfig.getApplingSpotConfig()}`,
    `启动到SDK初始化: ${facade.costTime.sdkInit}`,
    `SDK初始化耗时: ${facade.costTime.sdkCost}`,
    `启动到SDK初始化完成: ${facade.costTime.total}`,
  ];
  const text = `${lines.join('\n')}\n${dumpTree(facade.onlineData ?? {})}`;
  return extra ? `${text}extraData :{ \n${dumpTree(extra, '    ')}}\n` : text;
}
