/** The layers of the screen, drawn from bottom to top in this order. */
export enum EUILayer {
  /** Full-screen states: home, HUD, loading overlay. One at a time. */
  Main = 'Main',
  /** Ordinary screens. One at a time. */
  Panel = 'Panel',
  /** Pop-ups over a screen that stays. */
  Popup = 'Popup',
  /** Toasts and flying coins. */
  Tip = 'Tip',
}
