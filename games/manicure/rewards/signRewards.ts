/** Gold of the seven days; a day without any brings a tool. */
export const SignGold = ['100', '', '', '300', '500', '1000', ''];

/** Tool by day: tab of the shop, and its place there from 0. */
export const signTool: Record<number, [tab: number, index: number] | undefined> = {
  2: [3, 3],
  3: [2, 3],
  7: [1, 4],
};
