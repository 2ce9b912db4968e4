import { CanvasTextMetrics } from 'pixi.js';

/** Signs that never start a line, and those that never end one. */
const CLOSING = '，。；：、！？）》〉」』】〕”’…·,.;:!?)]}%';
const OPENING = '（《〈「『【〔“‘([{';
CanvasTextMetrics.canBreakChars = (sign, next) => !CLOSING.includes(next) && !OPENING.includes(sign);

/** Accents, joined emojis, flags: where one sign is several characters. */
const JOINED = /[\p{M}\p{Join_Control}\p{Regional_Indicator}\p{Emoji_Modifier}]/u;
const splitWithCare = CanvasTextMetrics.graphemeSegmenter;
// The browser's own way of finding signs takes longer than all else that a changed number costs.
CanvasTextMetrics.graphemeSegmenter = (text) => (JOINED.test(text) ? splitWithCare(text) : [...text]);
