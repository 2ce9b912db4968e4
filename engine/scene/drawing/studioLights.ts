import { DirectionalLight, HemisphereLight, type Light } from 'three';

/** A friendly light for what has none of its own: worlds without lights, and things shown in a picture. */
export function studioLights(): Light[] {
  const sun = new DirectionalLight('#fff0d2', 2.6);
  sun.position.set(-6, 12, 9);
  return [sun, new HemisphereLight('#d8ecff', '#ffc9b0', 1.1)];
}
