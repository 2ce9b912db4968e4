import { EPlatformType } from './IPlatform';

const NAMES: Record<EPlatformType, string> = {
  [EPlatformType.None]: '未识别',
  [EPlatformType.Web]: '网页',
  [EPlatformType.WX]: '微信',
  [EPlatformType.QQ]: 'QQ',
  [EPlatformType.BD]: '百度',
  [EPlatformType.Oppo]: 'Oppo',
  [EPlatformType.Vivo]: 'Vivo',
  [EPlatformType.TT]: '头条',
  [EPlatformType.QTT]: '趣头条',
};

/** A kind of host, as log lines name it. */
export const platformName = (kind: EPlatformType): string => NAMES[kind] ?? `未定义${kind}`;
