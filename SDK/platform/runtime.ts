/** Mini-game hosts run pages in runtimes of their own; these two are told by how the runtime introduces itself. */
const introduces = (hostName: string, sign: RegExp): boolean =>
  !!(globalThis as unknown as Record<string, unknown>)[hostName] && sign.test(navigator.userAgent);

export const isOppoGame = (): boolean => introduces('qg', /OPPO/i);
export const isWechatGame = (): boolean => introduces('wx', /MiniGame/i);
