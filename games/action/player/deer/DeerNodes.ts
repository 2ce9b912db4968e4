import type { Node3 } from '#engine';
import { NodeName } from '../../world/data/NodeName';

/** What hangs on the deer's model, found once. */
export class DeerNodes {
  readonly jiao: Node3;
  readonly attedPos: Node3;
  readonly bsRunEf: Node3;
  readonly hand: Node3;
  readonly attEff: Node3;
  readonly bsAttEff: Node3;
  readonly bsAttEf2: Node3;
  readonly swardAttEff: Node3;
  readonly swardAttTrail: Node3;
  readonly speedLineEff: Node3;
  readonly shadow: Node3;
  readonly guns: Node3;
  readonly leftFfoot: Node3;
  readonly leftBfoot: Node3;
  readonly rightFfoot: Node3;
  readonly rightBfoot: Node3;
  /** Headband and gloves of the wild form. */
  readonly wild: readonly Node3[];

  constructor(readonly model: Node3) {
    const find = (name: string): Node3 => {
      const node = model.find(name);
      if (!node) throw new Error(`The deer has no "${name}"`);
      return node;
    };
    this.jiao = find(NodeName.deerJiao);
    this.attedPos = find(NodeName.attedPos);
    this.bsRunEf = find(NodeName.bsRunEf);
    this.hand = find(NodeName.hand);
    this.attEff = find(NodeName.ptAttEf);
    this.bsAttEff = find(NodeName.bsAttEf1);
    this.bsAttEf2 = find(NodeName.bsAttEf2);
    this.swardAttEff = find(NodeName.swardAttEf);
    this.swardAttTrail = find(NodeName.swardAttTrail);
    this.speedLineEff = find(NodeName.speedLineEf);
    this.shadow = find('shadow');
    this.guns = find('qiangxie');
    this.leftFfoot = find(NodeName.leftFfoot);
    this.leftBfoot = find(NodeName.leftBfoot);
    this.rightFfoot = find(NodeName.rightFfoot);
    this.rightBfoot = find(NodeName.rightBfoot);
    this.wild = ['headband', 'gloveL', 'gloveR'].map(find);
  }
}
