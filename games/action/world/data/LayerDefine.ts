/**
 * Collision groups. Two things meet when each one's group is in the other's mask, and so it is with rays: what a ray
 * should hit needs `Ray` in its mask.
 */
export class LayerDefine {
  /** What is put into no other group, as the walls of the police station: its officers walk through them. */
  static readonly Default = 1 << 0;
  static readonly Deer = 1 << 1;
  static readonly Ray = 1 << 2;
  static readonly Monster = 1 << 3;
  /** The ground. */
  static readonly Plane = 1 << 4;
  static readonly Build = 1 << 5;
  static readonly Car = 1 << 6;
  static readonly Weapon = 1 << 7;
  static readonly People = 1 << 8;
  static readonly Mecha = 1 << 9;
}
