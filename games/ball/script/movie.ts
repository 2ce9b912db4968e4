import { type Node, Player, type Point } from '#engine';

/**
 * Plays a picture animation, `x` and `y` from its parent's middle: the first clip once, then the last for as long as the
 * parent lives.
 */
export function playMovie(parent: Node, source: string, { x, y }: Point, clips: (string | number)[]): Player {
  const movie = Object.assign(new Player(), { source });
  const place = (): void => {
    movie.x = parent.width / 2 + x;
    movie.y = parent.height / 2 + y;
  };
  place();
  parent.on('resize', place); // the phone was turned
  const last = clips[clips.length - 1];
  if (clips.length > 1) movie.once('end', () => movie.play(last, true));
  movie.play(clips[0], clips.length === 1);
  return parent.add(movie);
}
