/** Made-up names of other players, for lists that need some. */
export const NicknameList = {
  namelist: [
    ...['小橘子', '晚风', '糖果屋', '月亮船', '慢慢来'],
    ...['草莓熊', '云朵', '星期八', '小鹿', '海盐汽水'],
    ...['薄荷糖', '向日葵', '爱笑的猫', '雨天', '桃子'],
    ...['小河马', '半块饼干', '蓝莓', '风铃', '早安'],
  ],
} as const;
