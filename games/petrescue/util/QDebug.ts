/** Lines for developers. */
export class QDebug {
  static isDebug = true;

  static log(text: string): void {
    if (QDebug.isDebug) console.log(text);
  }
}
