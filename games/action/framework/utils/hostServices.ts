import { timer } from '#engine';
import { type Answer, agrees, tell } from '#sdk';

/** What mini-game apps do for a page. Elsewhere nothing happens. */

const hostCalled = (name: string): Answer => (globalThis as unknown as Record<string, Answer>)[name];

/** Its path in the app's own folder; null when it could not be written. */
async function writePicture(name: string, data: unknown, encoding: string): Promise<string | null> {
  const host = hostCalled(name);
  if (!host) return null;
  const filePath = `${host.env.USER_DATA_PATH}/pic${Date.now()}.png`;
  const isWritten = await agrees(host.getFileSystemManager(), 'writeFile', { filePath, data, encoding });
  return isWritten ? filePath : null;
}

/** `imgSrc`: a picture's "data:" address, if it isn't to be what the canvas shows. */
export async function SaveImgToTempPath(canvas: HTMLCanvasElement, imgSrc?: string): Promise<string | null> {
  if (!hostCalled('wx')) return null;
  const image = imgSrc ?? canvas.toDataURL('image/png', 1);
  return writePicture('wx', image.split('base64,')[1], 'base64');
}

/** `src`: the bytes of a PNG file. */
export const OppoSaveImgToTempPath = (src: ArrayBuffer): Promise<string | null> =>
  writePicture('qg', src, 'binary');

function vibrate(how: string): void {
  const host = hostCalled('wx');
  if (host) timer.callLater(host, () => tell(host, how));
}
export const vibrateShort = (): void => vibrate('vibrateShort');
export const vibrateLong = (): void => vibrate('vibrateLong');
