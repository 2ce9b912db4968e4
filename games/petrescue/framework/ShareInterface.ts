import { BiLog } from './BiLog';
import { clickStatEventType } from './clickStatEventType';
import { onHost } from './host';
import { PropagateInterface } from './PropagateInterface';
import { UserInfo } from './records';

interface ShareCard {
  title: string;
  imageUrl: string;
  sharePointId: string;
  shareSchemeId: string;
}

/** Who invites, and by which card: the show of a game that was opened by it reads this back. */
function inviteQuery(sharePointId: string, imageType: string, extraInfo?: string): string {
  const values = {
    inviteCode: UserInfo.userId,
    sourceCode: sharePointId,
    inviteName: UserInfo.userName,
    imageType,
    ...(extraInfo !== undefined && { extraInfo }),
  };
  return Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
}

const report = (point: string, stage: 1 | 2, scheme: string): void =>
  BiLog.clickStat(clickStatEventType.clickStatEventTypeUserShare, [point, stage, scheme]);

const anyOf = <T>(list: readonly T[]): T | undefined => list[Math.floor(10000 * Math.random()) % list.length];

/** Cards that players send each other. */
export const ShareInterface = {
  OnShareAppMessageInfo: null as ShareCard | null,

  setOnShareAppMessageInfo(
    title: string,
    imageUrl: string,
    sharePointId: string,
    shareSchemeId: string,
  ): void {
    ShareInterface.OnShareAppMessageInfo = { title, imageUrl, sharePointId, shareSchemeId };
  },

  getOnShareAppMessageInfo: (): ShareCard | null => ShareInterface.OnShareAppMessageInfo,

  getRandomOnShareAppMessageInfo(): ShareCard | null {
    const entries = anyOf(Object.values(PropagateInterface._cachedShareConfig ?? {}));
    const entry = entries?.length ? anyOf(entries) : undefined;
    if (!entry) return null;
    const { shareContent, sharePicUrl, sharePointId, shareSchemeId } = entry;
    return { title: shareContent, imageUrl: sharePicUrl, sharePointId, shareSchemeId };
  },

  share(
    title: string,
    imageUrl: string,
    sharePointId: string,
    imageType: string,
    onSuccess?: (answer: unknown) => void,
    onFail?: (failure: unknown) => void,
    extraInfo = '',
  ): void {
    onHost('ShareInterface.share', (host) => {
      report(sharePointId, 1, imageType);
      host.shareAppMessage({
        title,
        imageUrl,
        query: inviteQuery(sharePointId, imageType, extraInfo),
        success(answer) {
          onSuccess?.(answer);
          report(sharePointId, 2, imageType);
        },
        fail: (failure) => onFail?.(failure),
      });
    });
  },
};

/** The host's own menu shares as well. */
export function onShareAppMessageInit(): void {
  onHost('onShareAppMessageInit', (host) => {
    host.onShareAppMessage(() => {
      const card =
        ShareInterface.getOnShareAppMessageInfo() ?? ShareInterface.getRandomOnShareAppMessageInfo();
      if (!card) return undefined;
      const { title, imageUrl, sharePointId, shareSchemeId } = card;
      report(sharePointId, 1, shareSchemeId);
      return {
        title,
        imageUrl,
        query: inviteQuery(sharePointId, shareSchemeId),
        success: () => report(sharePointId, 2, shareSchemeId),
      };
    });
  });
}
