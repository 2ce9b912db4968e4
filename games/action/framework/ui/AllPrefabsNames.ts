/** The folders of prefabs, in the order in which they are searched. */
export class _AllPrefabNames {
  Prefabs = '';
  Prefabs1 = '';
  Prefabs2 = '';
  Prefabs3 = '';
  Prefabs4 = '';
}

/** Which prefabs lie in each folder, as "@deer@@car2@…". The build writes the lists. */
export class AllPrefabsNames extends _AllPrefabNames {}
