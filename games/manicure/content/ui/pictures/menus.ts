/*
 * Draws the settings panel with its switches, and the offer that tryUseDialog shows. Every switch
 * comes from one helper, so its two states differ in colour and marks but not in size.
 */
import {
  at,
  disc,
  down,
  group,
  type IconName,
  icon,
  line,
  type Picture,
  picture,
  rays,
  slab,
  TONES,
} from '#content/picture';
import { banner, link, main, sheet, video, words } from './parts';

/**
 * When on, the icon is drawn twice, in dark ink and then 6 higher in white, which gives it
 * thickness. When off, the dark copy is left out and a slash is added: a stroke 13 wide under a
 * white one of 6, leaving a dark rim of 3.5.
 */
const toggle = (name: IconName, word: string, on: boolean): Picture =>
  picture(
    140,
    200,
    at(
      0,
      -34,
      slab(126, 122, on ? TONES.pink : TONES.stone, { radius: 44, lip: 10 }) +
        (on ? at(0, 0, icon(name, TONES.pink.ink, TONES.pink.ink), 1.4) : '') +
        group(at(0, -6, icon(name, '#fff', on ? TONES.pink.bottom : '#aeb7c9'), 1.4), {
          opacity: on ? 1 : 0.9,
        }) +
        (on ? '' : line('M-36 30L36-42', TONES.stone.ink, 13) + line('M-36 30L36-42', '#fff', 6)),
    ) + words(0, 66, 30, word),
  );

export const settings: Record<string, Picture> = {
  'com/common_box_01.png': picture(652, 450, sheet(652, 450)),
  'com/common_text_01.png': banner(290, '设置'),
  'com/sound.png': toggle('sound', '音效', true),
  'com/sound_02.png': toggle('sound', '音效', false),
  'com/shake.png': toggle('shake', '震动', true),
  'com/shake_02.png': toggle('shake', '震动', false),
  'com/music.png': toggle('music', '音乐', true),
  'com/music_02.png': toggle('music', '音乐', false),
};

/** All looks are free in this game. */
export const offer: Record<string, Picture> = {
  'offer/title.png': banner(400, '今日惊喜'),
  'offer/stage.png': picture(
    470,
    470,
    disc(0, 0, 232, { fill: down('#ffcfdf', '#fff1f6') }) + rays(232, 16, '#ffffff', 0.95),
  ),
  'offer/words.png': picture(420, 60, words(0, 0, 37, '本局全部款式任你选')),
  'offer/try.png': main(430, '免费试用', { thing: video() }),
  'offer/skip.png': link('直接开始', 32),
};
