const style = (color: string, background: string): string =>
  `color:${color};background:${background};border-radius:3px;line-height:15px`;

export const ConsoleConst = {
  logStyle: style('#fff', '#8d93ab'),
  comStyle: style('#fff', '#ade498'),
  warnStyle: style('#5c6e06', '#ffa931'),
  errorStyle: style('#fff', '#ec0101'),
  platformStyle: style('#52575d', '#e3fdfd'),
};

type Line = [text: string, style: string];

/** Console lines in a colour for each kind. `pack…` and `comLog` hand the line back: `console.log(...packLog('a'))`. */
export class ConsoleEx {
  static log(...data: unknown[]): void {
    console.log(`%c ${data.join()}`, ConsoleConst.logStyle);
  }

  static warn(...data: unknown[]): void {
    console.log(`%c ${data.join()}`, ConsoleConst.warnStyle);
  }

  static error(...data: unknown[]): void {
    console.log(`%c ${data.join()}`, ConsoleConst.errorStyle);
  }

  static packLog(...data: unknown[]): Line {
    return [`%c ${data.join()} `, ConsoleConst.logStyle];
  }

  static comLog(...data: unknown[]): Line {
    return [`%c ${data.join()} `, ConsoleConst.comStyle];
  }

  static packWarn(...data: unknown[]): Line {
    return [`%c 警告: ${data.join()} `, ConsoleConst.warnStyle];
  }

  static packError(...data: unknown[]): Line {
    return [`%c 错误: ${data.join()} `, ConsoleConst.errorStyle];
  }

  static packPlatform(...data: unknown[]): Line {
    return [`%c 平台: ${data.join()} `, ConsoleConst.platformStyle];
  }
}
