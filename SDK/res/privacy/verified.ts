import { backEnd } from '#deployment';
import { type Label, type Node, Script, type TextInput } from '#engine';
import { SdkUtils } from '../../core/SdkUtils';
import { fillParent, shield } from '../../core/shield';
import { WebRequest } from '../../core/WebRequest';
import { facade } from '../../facade';
import { isIdNumber } from './idNumber';

const nothing = (): void => {};
const PATIENCE_MS = 10_000;

interface Reply {
  code?: number | string;
  msg?: string;
  data?: { authenticationStatus?: number | string };
}

/** Asks for the player's real name and identity number, and has the back end check them. */
export class Verified extends Script {
  /** The open form. */
  static ins: Verified | null = null;
  /** Goes on with the start-up once the player is known. */
  static callback: () => void = nothing;
  private isSending = false;

  override onAwake(): void {
    const { owner } = this;
    Verified.ins = this;
    fillParent(owner);
    shield(owner);
    this.node('btn').on('click', this.submit, this);
    facade.hideBanner();
    facade.hideSpot();
    facade.hideMoreGameBox();
    facade.hideMoreGameSide();
  }

  override onDestroy(): void {
    if (Verified.ins !== this) return;
    Verified.ins = null;
    Verified.callback = nothing;
  }

  /** The player is known, or a tester says so. */
  pass(): void {
    Verified.callback();
    this.owner.destroy();
  }

  private async submit(): Promise<void> {
    if (this.isSending) return;
    const realName = (this.node('nameEditBox') as TextInput).text;
    const idNum = (this.node('idEditBox') as TextInput).text;
    if (!realName) return facade.showToast('名字不能为空');
    if (!isIdNumber(idNum)) return facade.showToast('请填写有效的身份证号码');
    this.setSending(true);
    const answer = await check({ idNum, realName, uuid: facade.getOpenIdUuid() });
    if (!this.owner) return;
    const isKnown = Number(answer?.code) === 200 && String(answer?.data?.authenticationStatus) === '0';
    if (isKnown) this.pass();
    else this.setSending(false);
    facade.showToast(isKnown ? '实名认证成功！' : reasonOf(answer));
  }

  private setSending(isSending: boolean): void {
    this.isSending = isSending;
    this.node('btn').mouseEnabled = !isSending;
    (this.node('text') as Label).text = isSending ? '认证中...' : '认证';
  }

  private node(name: string): Node {
    const node = this.owner.find(name);
    if (!node) throw new Error(`the identity form has no "${name}"`);
    return node;
  }
}

/** Nothing when no answer came that can be read. */
async function check(player: { idNum: string; realName: string; uuid: string }): Promise<Reply | undefined> {
  const url = `${backEnd.logHost}/app/antiAddiction/authenticationCheck`;
  const request = new WebRequest('POST', url, PATIENCE_MS);
  SdkUtils.setCommonResquestHeader(request, []);
  const reply = await request.send(JSON.stringify(player));
  if (reply.kind !== 'reply' || reply.status < 200 || reply.status >= 400) return undefined;
  try {
    return JSON.parse(reply.text);
  } catch {
    return undefined;
  }
}

/** The back end's own words, if it has any. */
function reasonOf(answer?: Reply): string {
  if (!answer) return '网络不稳定，请稍后再试';
  return (Number(answer.code) === 500 && answer.msg) || '实名认证失败！';
}
