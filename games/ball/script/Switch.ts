import { Node, timer } from '#engine';

const STEPS = 10;
/** Distance of the knob's middle from either end of the track. */
const EDGE = 22;

/** A switch whose fill and knob slide over ten ticks. */
export class Switch {
  private readonly fill: Node;
  private readonly knob: Node;
  private readonly mask = new Node();
  /** 0 off … 10 on. */
  private position: number;
  private target: number;

  constructor(track: Node, on: boolean) {
    this.fill = track.child('pro')!;
    this.knob = track.child('cir')!;
    this.fill.mask = this.mask;
    this.position = on ? STEPS : 0;
    this.target = this.position;
    this.draw();
  }

  set on(on: boolean) {
    this.target = on ? STEPS : 0;
    timer.everyFrame(this.fill, this.slide);
  }

  /** An arrow: it runs under the fill's name, so that it ends with the fill. */
  private readonly slide = (): void => {
    this.position += Math.sign(this.target - this.position);
    this.draw();
    if (this.position === this.target) timer.clear(this.fill, this.slide);
  };

  private draw(): void {
    const share = this.position / STEPS;
    this.mask.clearDrawing();
    this.mask.fillRect(0, 0, share * this.fill.width, this.fill.height, '#ffffff');
    this.knob.x = EDGE + share * (this.fill.width - 2 * EDGE);
  }
}
