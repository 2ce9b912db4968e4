import { DeerConfig, type DeerRow } from '../data/tables';

export class DeerVo {
  readonly deerConfig: DeerRow;

  constructor(deerId: number | string) {
    this.deerConfig = DeerConfig.data[deerId];
  }
}
