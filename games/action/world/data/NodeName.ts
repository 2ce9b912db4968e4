/** Nodes that code looks up in prefabs. "Direct": a child of the root; all others lie anywhere below. */
export class NodeName {
  /** Not a node: under this name a collider keeps the game object it belongs to. */
  static readonly collsionSelf = 'collsionSelf';

  // Anything that can be touched
  /** Direct: holds the colliders when the model itself has none. */
  static readonly collisionName = 'collisions';
  static readonly weaponPoint = 'weaponPoint';
  static readonly swim = 'swim';
  /** What one walks on, as flat boxes; below water it is `swim`. */
  static readonly land = 'land';
  /** The invisible walls around the map. */
  static readonly edge = 'edge';
  /** Direct: pieces fly away from here. */
  static readonly center = 'center';

  // Weapons
  static readonly muzzle = 'muzzle';
  /** Glow while it lies around. */
  static readonly guangyunEff = 'guangyun';
  /** Direct: falling cases and muzzle fire. */
  static readonly zdke = 'zdke';
  static readonly qHuo = 'qy';
  /** Direct: a grenade's body. */
  static readonly cases = 'cases';
  /** A sniper's red line. */
  static readonly ray = 'ray';
  static readonly laser1 = 'laser1';
  static readonly laser2 = 'laser2';
  static readonly jiguang = 'jiguang';

  // Deer
  /** Direct. */
  static readonly deerJiao = 'jiao';
  /** Direct: attackers aim here, the camera follows it. */
  static readonly attedPos = 'attedPos';
  /** Direct. */
  static readonly bsRunEf = 'bsRunEf';
  static readonly hand = 'hand';
  static readonly ptAttEf = 'ptAttEf';
  static readonly bsAttEf1 = 'bsAttEf1';
  static readonly bsAttEf2 = 'bsAttEf2';
  static readonly speedLineEf = 'shuduxian';
  static readonly swardAttEf = 'swardAttEf';
  static readonly swardAttTrail = 'swardAttTrail';
  static readonly leftFfoot = 'Bip001 L Finger0Nub';
  static readonly leftBfoot = 'Bip001 L Toe0Nub';
  static readonly rightFfoot = 'Bip001 R Finger0Nub';
  static readonly rightBfoot = 'Bip001 R Toe0Nub';

  // Rides; pedals are direct
  static readonly leftPedal = 'leftPedal';
  static readonly rightPedal = 'rightPedal';
  /** Direct, as are the next three. */
  static readonly fTyre = 'FTyres';
  static readonly bTyre = 'BTyres';
  static readonly weiqi = 'weiqi';
  static readonly carWaterBloom = 'shuihua';

  // Buildings
  /** Direct: its footprint, for those who walk around it. */
  static readonly blockRoads = 'blockRoads';
  /** Direct: the way around it, point by point. */
  static readonly buildBound = 'Bound';
  /** Direct: parts of a police station. */
  static readonly doorLeft = 'doorLeft';
  static readonly doorRight = 'doorRight';
  static readonly upPlane = 'upPlane';

  // Others
  static readonly baton = 'baton';
  static readonly attEff = 'attEff';
  static readonly Antlers = 'Antlers';
}
