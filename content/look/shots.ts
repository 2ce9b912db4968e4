/** Something in a model file that is worth a picture. */
export interface Subject {
  name: string;
  /** Where it hangs in the file, as places among siblings; names may come twice. */
  path: number[];
  triangles: number;
  clips: { name: string; seconds: number }[];
}

export interface Shot {
  width: number;
  height: number;
  /** The thing alone; left out: the whole place. */
  path?: number[];
  view?: 'front' | 'quarter' | 'side' | 'above';
  clip?: string;
  /** 0..1 of the clip. */
  moment?: number;
  /** One of the place's own cameras, by name. */
  camera?: string;
}
