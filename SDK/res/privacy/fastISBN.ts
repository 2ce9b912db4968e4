import { publishers } from '#deployment';
import { Script } from '#engine';
import { SdkNativeUtils } from '../../core/SdkNativeUtils';
import { facade } from '../../facade';
import { ageOf } from './ages';

const ownerLine = (owner: string, number: string, separator = '\n'): string =>
  `著作人:${owner}${separator}登记号:${number}`;
const ageLine = (age: string | number): string =>
  `本游戏使用于年满${age}周岁及以上的用户\n建议未成年在家长监护下使用该游戏产品`;

/** The health-gaming notice along the bottom of a first screen. In the web view the phone's hall shows it. */
export class fastISBN extends Script {
  override onAwake(): void {
    if (SdkNativeUtils.isNative) {
      this.showShellValues();
      return;
    }
    const host = facade.getPtName();
    this.owner.visible = host !== 'websub';
    if (host === 'web') {
      const [publisher] = publishers;
      this.show(ownerLine(publisher.name, publisher.registration), ageLine(8));
    } else if (host === 'tt') {
      this.show('', ageLine(globalThis.quvoAd?.tt?.AGE || 8));
      Object.assign(this.owner.find('ageTip') ?? {}, { bottom: 75 });
    } else {
      const { ISBN, ISBN_COM, AGE } = globalThis.quvoAd?.[host] ?? {};
      if (ISBN && ISBN_COM) this.show(ownerLine(ISBN_COM, ISBN), ageLine(AGE || 8));
    }
  }

  private showShellValues(): void {
    const text = String(SdkNativeUtils.callStaticMethod('com/util/JsUtil', 'getStringValue', 'isbn') ?? '');
    if (!text) return;
    const [owner, number] = text.split('~');
    const age = ageOf(facade.nativeIsOpenInt('AgeAppropriate'));
    this.show(ownerLine(owner, number, ''), age ? ageLine(age) : '');
  }

  private show(owner: string, age: string): void {
    Object.assign(this.owner.find('isbn') ?? {}, { text: owner });
    Object.assign(this.owner.find('ageTip') ?? {}, { text: age });
  }
}
