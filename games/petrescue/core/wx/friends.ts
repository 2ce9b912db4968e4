import { Node, pictureFrom, stage, timer } from '#engine';
import { onHost } from '../../framework/host';

/** Rankings of the player's friends: the host draws them on a canvas that the game only shows. */
const board = new Node();
let isDrawSharedCanvas = false;

export function tellFriendsBoard(message: string): void {
  onHost('QWxSDK.sendMsgToSub', (host) => host.getOpenDataContext().postMessage({ message }));
}

export function drawFriendsBoard(x: number, y: number, width: number, height: number): void {
  Object.assign(board, { x, y, width, height });
  isDrawSharedCanvas = true;
  draw();
}

/** Again every second, for boards that change by themselves. */
export function keepDrawingFriendsBoard(): void {
  timer.loop(1000, board, draw);
}

function draw(): void {
  if (!isDrawSharedCanvas) return;
  onHost('QWxSDK.drawSharedCanvas', (host) => {
    const { canvas } = host.getOpenDataContext();
    Object.assign(canvas, { width: board.width, height: board.height });
    board.setPicture(pictureFrom(canvas));
    stage.add(board);
  });
}

export function clearFriendsBoard(): void {
  isDrawSharedCanvas = false;
  board.remove();
}
