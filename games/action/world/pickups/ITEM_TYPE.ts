export enum ITEM_TYPE {
  chest,
  weapon,
  medkit,
}
