import * as THREE from 'three';

const renderer = new THREE.WebGLRenderer({ antialias: true });
renderer.setSize(innerWidth, innerHeight);
document.body.append(renderer.domElement);
const scene = new THREE.Scene();
scene.background = new THREE.Color('#5fd0ff');
const camera = new THREE.PerspectiveCamera(50, innerWidth / innerHeight);
camera.position.z = 5;
scene.add(new THREE.Mesh(new THREE.SphereGeometry(1), new THREE.MeshNormalMaterial()));
renderer.render(scene, camera);
console.log('hello from the yard');
