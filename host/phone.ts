import { GAMES } from '../tools/site';
import { answers } from './answers';

const view = document.querySelector<HTMLIFrameElement>('#view')!;
const hall = document.querySelector<HTMLElement>('#hall')!;
const actions: { action: string; args: unknown[] }[] = [];

const receive = (action: string, args: unknown[], success: (value: unknown) => void): void => {
  actions.push({ action, args });
  if (action === 'goBack') location.href = '/';
  success('');
};

Object.assign(window, { phone: { actions, answers, receive } });

const open = new URLSearchParams(location.search).get('open');
if (open) view.src = `/${open}/index.html`;
for (const game of GAMES)
  hall.insertAdjacentHTML('beforeend', `<p><a href="/?open=${game.folder}">${game.title}</a>`);
