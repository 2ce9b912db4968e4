import { Label, Node, stage } from '#engine';

/** Tells the player that something could not be loaded, and waits for a tap. Needs no file of its own. */
export function askAgain(): Promise<void> {
  const cover = stage.add(Object.assign(new Node(), { left: 0, right: 0, top: 0, bottom: 0, zOrder: 1e9 }));
  cover.name = 'retry';
  cover.blocksTouch = true;
  cover.fillRect(0, 0, stage.width, stage.height, '#2a2350', 0.72);
  const text = cover.add(new Label());
  Object.assign(text, {
    text: '网络开小差了',
    fontSize: 48,
    bold: true,
    color: '#ffffff',
    centerX: 0,
    centerY: -70,
  });
  const button = cover.add(Object.assign(new Node(), { width: 280, height: 96, centerX: 0, centerY: 60 }));
  button.name = 'again';
  button.fillRect(0, 0, 280, 96, '#ffb52e');
  const again = button.add(new Label());
  Object.assign(again, {
    text: '再试一次',
    fontSize: 42,
    bold: true,
    color: '#5a2a1a',
    centerX: 0,
    centerY: 0,
  });
  return new Promise((resolve) => {
    button.once('click', () => {
      cover.destroy();
      resolve();
    });
  });
}
