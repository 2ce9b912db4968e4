import { Color } from 'three';
import {
  Body,
  type Brush,
  bothSides,
  egg,
  type Frame,
  INK,
  limb,
  mirrored,
  type Paint,
  type Skeleton,
  soft,
} from '#content/model';
import type { Triple } from '#engine/scene/schema';
import { Head } from './Head';

/** What makes one four-legged animal differ from the next. Metres; the animal faces +z. */
export interface Build {
  /** Height of the spine. */
  high: number;
  /** From hips to shoulders. */
  long: number;
  /** Radius of the trunk behind and in front. */
  trunk: [hind: number, fore: number];
  /** Distance of the feet from the middle. */
  stand: number;
  leg: [above: number, below: number];
  /** Middle of the head. */
  head: Triple;
  neck: [from: number, to: number];
  ear?: Triple;
  /** The root of the left wing, if it has wings. */
  wing?: Triple;
  coat: Paint;
  belly?: Paint;
  legs?: Paint;
  hoof?: Paint;
  /** Half length of a foot: hooves are short, paws long. */
  foot?: number;
  brush?: Brush;
}

const ENDS = ['hind', 'fore'] as const;

/** On four legs, with one skeleton for all; what differs is where the bones rest, so each bakes its clips anew from the same tables. */
export class Beast {
  readonly frame: Frame;
  readonly body: Body;
  readonly head: Head;

  constructor(readonly build: Build) {
    const { high, long, stand, head, wing, ear = [0.25, 0.3, 0] } = build;
    const back = -long / 2;
    const z = { hind: back, fore: long / 2 };
    const left: Skeleton = {
      earL: { at: ear.map((v, i) => v + head[i]) as Triple, in: 'head' },
      ...(wing && { wingL: { at: wing, in: 'chest' } }),
      ...Object.fromEntries(
        ENDS.flatMap((end) => {
          const knee = end === 'hind' ? -0.05 : 0.03;
          return [
            [`${end}ThighL`, { at: [stand, high * 0.86, z[end]], in: end === 'hind' ? 'hips' : 'chest' }],
            [`${end}ShinL`, { at: [stand, high * 0.48, z[end] + knee], in: `${end}ThighL` }],
            [`${end}HoofL`, { at: [stand, 0.14, z[end]], in: `${end}ShinL` }],
          ];
        }),
      ),
    };
    const root: Triple = [0, high + 0.1, long / 2 + 0.05];
    const bones: Skeleton = {
      root: { at: [0, 0, 0] },
      hips: { at: [0, high, back], in: 'root' },
      chest: { at: [0, high, 0], in: 'hips' },
      tail: { at: [0, high + build.trunk[0] * 0.6, back - build.trunk[0] * 0.8], in: 'hips' },
      neck: { at: root, in: 'chest' },
      head: { at: [head[0], head[1] - 0.12, head[2] - 0.1], in: 'neck' },
      eyes: { at: head, in: 'head' },
      ...left,
      ...mirrored(left),
    };
    const { foot = 0.14 } = build;
    this.frame = {
      bones,
      legs: ['L', 'R'].flatMap((side) =>
        ENDS.map(
          (end) =>
            ({
              thigh: `${end}Thigh${side}`,
              shin: `${end}Shin${side}`,
              foot: `${end}Hoof${side}`,
              bend: end === 'hind' ? -1 : 1,
              sole: { y: 0.1, z: z[end] + 0.03, high: 0.1, long: foot },
            }) as const,
        ),
      ),
      stance: {},
      squash: 'neck',
      eyes: 'eyes',
    };
    this.body = new Body(bones);
    this.trunk(z);
    this.head = new Head(this, head);
  }

  private trunk(z: { hind: number; fore: number }): void {
    const {
      high,
      stand,
      trunk,
      leg,
      coat,
      legs = coat,
      hoof = INK,
      neck,
      head,
      foot = 0.14,
      belly,
      brush,
    } = this.build;
    const pale = new Color(belly ?? coat);
    this.body.bend(
      [
        limb([0, high, z.hind], [0, high + 0.02, z.fore], trunk[0], trunk[1], coat, {
          bone: 'hips',
          to: 'chest',
        }),
        ...ENDS.flatMap((end) => {
          const at = (bone: string) => this.frame.bones[`${end}${bone}L`].at;
          return bothSides(
            limb(at('Thigh'), at('Shin'), leg[0] * 1.15, leg[0], coat, { bone: `${end}ThighL`, melt: 0.12 }),
            limb(at('Shin'), at('Hoof'), leg[0], leg[1], legs, { bone: `${end}ShinL`, melt: 0.03 }),
            egg([stand, 0.1, z[end] + 0.03], [leg[1] * 1.18, 0.1, foot], hoof, {
              bone: `${end}HoofL`,
              melt: 0.02,
              blur: 0.015,
            }),
          );
        }),
        limb(this.frame.bones.neck.at, [head[0], head[1] - 0.08, head[2] - 0.12], neck[0], neck[1], coat, {
          bone: 'neck',
          to: 'head',
          melt: 0.16,
        }),
      ],
      0.045,
      {
        softness: 0.09,
        brush: (point, normal, color) => {
          if (belly && point.y > high * 0.5 && point.y < high + 0.1)
            color.lerp(pale, soft(-0.2, -0.75, normal.y));
          brush?.(point, normal, color);
        },
      },
    );
  }
}
