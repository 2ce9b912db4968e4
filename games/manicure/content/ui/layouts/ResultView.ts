import { button, digits, FULL, image, middle, screen, script } from '#content/layout';
import { clearRoom, purse, unseen } from './parts';

export const resultView = screen('script/core/ResultView', [
  image('result/wall.png', { ...FULL, var: 'bg', blocksTouch: true }),
  clearRoom(
    900,
    purse(),
    image('common/end-01.png', { var: 'titleImg', ...middle(0, -260) }),
    image('common/end-25.png', { var: 'bjjlsp', ...middle(-46, -40) }),
    digits('30', 'white', { var: 'scoreTxt', ...middle(30, -40) }),
    button('com/common_btn_03.png', { var: 'passBtn', ...middle(0, 160) }),
    button('common/game-40.png', { var: 'closeBtn', ...middle(0, 320) }),
    ...['bjjlTxt', 'Btn_tt_next1', 'Btn_tt_next2', 'rewardTip', 'Btn_closehole', 'shareMoney'].map((name) =>
      unseen(name),
    ),
    unseen('shareBtn', script('script/core/Breathe')),
  ),
]);
