/** Picture of each skin in the shop, on chests and in flying icons. */
export function skinPicture(skin: number): string {
  return `UIRes/shop/Image_shop_${String(skin + 4).padStart(2, '0')}.png`;
}

/** Small picture of each skin, for the lives column. */
export function smallSkinPicture(skin: number): string {
  return `UIRes/game/Image_game_${['05', '12', '13', '14', '15', '16'][skin - 1]}.png`;
}
