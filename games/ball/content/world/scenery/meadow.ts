import type { SceneStyle } from '../kit/scene';

export const meadow: SceneStyle = {
  palette: {
    roads: [
      { tiles: ['#fff6e6', '#ffd9ae'], body: '#ff8a5c', deep: '#e2557a' },
      { tiles: ['#fff8ee', '#bfe8ee'], body: '#5cc6d6', deep: '#3f7fd0' },
      { tiles: ['#fff8ee', '#e2d2fb'], body: '#b48cf0', deep: '#7a4fc8' },
      { tiles: ['#fff6ea', '#ffd0dc'], body: '#ff8fab', deep: '#d0518f' },
    ],
    kerb: ['#ff5f6d', '#ffffff'],
    rail: '#ffc233',
    frame: '#5a63c9',
    trim: '#ffc233',
    danger: '#ff4f74',
    leg: ['#ff9d7a', '#c76aa8'],
    arrow: '#ffc233',
  },
  sky: {
    colors: ['#3f9fe6', '#a5e4f8', '#fff3e6', '#8fd0f5'],
    stops: [-0.8, -0.26, -0.04, 0.2],
    fog: { near: 34, far: 95, max: 0.85 },
    haze: { from: -5, to: -26, max: 0.75 },
  },
  sun: { color: '#fff0d2', intensity: 2.6 },
  air: { color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 },
  world: () => [],
};
