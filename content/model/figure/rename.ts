import type { Part } from '../part';

/**
 * Gives bones the names that a game looks for, once the figure is complete: skins, clips and all that hangs on them
 * come along.
 */
export function renameBones(figure: Part, names: Record<string, string>): Part {
  const parts = [...figure.all()];
  for (const part of parts)
    for (const clip of part.clips) {
      const tracks = clip.tracks(part);
      clip.tracks = () => tracks;
    }
  for (const part of parts) {
    part.name = names[part.name] ?? part.name;
    part.bones = part.bones?.map((bone) => names[bone] ?? bone);
  }
  return figure;
}
