import { Collider, type Component, type ComponentClass, type Node3, type ToyMaterial } from '#engine';

/** Around the 3D tree. */

/** It stays where it is in the world. */
export function SwitchParent(child: Node3 | null | undefined, parent: Node3 | null | undefined): void {
  if (!child || !parent) return;
  const { worldScale, worldPosition, worldQuaternion } = child;
  parent.add(child);
  child.worldScale = worldScale;
  child.worldPosition = worldPosition;
  child.worldQuaternion = worldQuaternion;
}

/** It takes the same place beside its new parent as it had beside the old one. */
export function SwitchParentLocal(child: Node3 | null | undefined, parent: Node3 | null | undefined): void {
  if (child) parent?.add(child);
}

/** The nearest of that name, itself included unless told otherwise. */
export function findChild(sp: Node3, name: string, includeSp = true): Node3 | null {
  return includeSp && sp.name === name ? sp : sp.find(name);
}

/** The first of that name going down branch by branch, itself included. */
export function GetChildNode(node: Node3, name: string): Node3 | null {
  for (const one of node.all()) if (one.name === name) return one;
  return null;
}

export const GetComponentsInChildren = <T extends Component>(obj: Node3, cmp: ComponentClass<T>): T[] =>
  [...obj.all()].flatMap((node) => node.get(cmp) ?? []);

export const getPhysicComponent = (_spr: Node3): Collider | null => _spr.get(Collider);

export function SetPhysicGroup(node: Node3, group: number): void {
  for (const one of node.all()) {
    const collider = one.get(Collider);
    if (collider) collider.group = group;
  }
}

export function SetShadow(obj: Node3, castShadow: boolean, receiveShadow: boolean): void {
  for (const node of obj.all()) Object.assign(node, { castShadow, receiveShadow });
}

export function SetLayer(obj: Node3, layerIndex: number): void {
  for (const node of obj.all()) node.layer = layerIndex;
}

/** A node is its own renderer: it has the material and the shadow switches. */
const renderers = (node: Node3, skinned: boolean): Node3[] =>
  [...node.all()].filter(({ meshes }) => meshes.some((mesh) => 'isSkinnedMesh' in mesh === skinned));

/** Appends the nodes of the subtree that show a mesh without bones. */
export function GetAllMeshRenderer(node: Node3, mr: Node3[]): void {
  mr.push(...renderers(node, false));
}

/** Appends the nodes of the subtree that show a mesh with bones. */
export function GetAllSKinMeshRender(node: Node3, mr: Node3[]): void {
  mr.push(...renderers(node, true));
}

export function SetAllMeshRendererMat(node: Node3, mat: ToyMaterial): void {
  for (const one of renderers(node, false)) one.sharedMaterial = mat;
}
