/** Something in a model file that is worth a picture. */
export interface Subject {
  name: string;
  /** Where it hangs in the file, as places among siblings; names may come twice. */
  path: number[];
  triangles: number;
  clips: { name: string; seconds: number }[];
}

/** One thing alone. */
export interface Shot {
  path: number[];
  view: 'front' | 'quarter' | 'side';
  clip?: string;
  /** 0..1 of the clip. */
  moment?: number;
  width: number;
  height: number;
}
