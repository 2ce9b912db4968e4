import { type Answers, keepAnswers } from './answers';

export interface Action {
  action: string;
  args: unknown[];
}

const CHOICES: [keyof Answers, string, [unknown, string][]][] = [
  [
    'video',
    'A rewarded video is',
    [
      ['watched', 'watched'],
      ['refused', 'closed early'],
      ['none', 'not available'],
      ['silent', 'never answered'],
    ],
  ],
  [
    'videoSeconds',
    'It plays for',
    [
      [0.5, '½ s'],
      [6, '6 s'],
      [15, '15 s'],
    ],
  ],
  [
    'spotSeconds',
    'An interstitial stays for',
    [
      [0, 'none shown'],
      [4, '4 s'],
    ],
  ],
  [
    'online',
    'Online parameters',
    [
      ['plain', 'plain'],
      ['strengthened', 'strengthened'],
      ['missing', 'missing'],
    ],
  ],
  [
    'consent',
    'They ask for consent',
    [
      [false, 'no'],
      [true, 'yes'],
    ],
  ],
  [
    'review',
    'Review switch',
    [
      [false, 'off'],
      [true, 'on'],
    ],
  ],
];

/** The panel beside the phone, for developers: what the phone answers, and what pages ask of it. */
export function buildPanel(
  panel: HTMLElement,
  answers: Answers,
  buttons: Record<string, () => void>,
): (action: Action) => void {
  panel.innerHTML = `
    <section><h2>The phone answers</h2><form></form><p>Online parameters are read when a game starts.</p></section>
    <section><h2>The page asks</h2><ol></ol></section>`;
  const form = panel.querySelector('form')!;
  for (const [name, label, values] of CHOICES) {
    const field = document.createElement('fieldset');
    field.innerHTML = `<legend>${label}</legend>`;
    for (const [value, text] of values) {
      const choice = document.createElement('label');
      choice.innerHTML = `<input type="radio" name="${name}" /><span>${text}</span>`;
      const input = choice.querySelector('input')!;
      input.checked = answers[name] === value;
      input.onchange = () => {
        Object.assign(answers, { [name]: value });
        keepAnswers(answers);
      };
      field.append(choice);
    }
    form.append(field);
  }
  const row = document.createElement('div');
  for (const [text, work] of Object.entries(buttons)) {
    const button = Object.assign(document.createElement('button'), { type: 'button', textContent: text });
    button.onclick = work;
    row.append(button);
  }
  form.append(row);

  const list = panel.querySelector('ol')!;
  return ({ action, args }) => {
    const item = document.createElement('li');
    item.innerHTML = '<b></b> <code></code><time></time>';
    item.querySelector('b')!.textContent = action;
    item.querySelector('code')!.textContent = args.map((arg) => JSON.stringify(arg)).join(', ');
    item.querySelector('time')!.textContent = new Date().toLocaleTimeString('en-GB');
    list.prepend(item);
    while (list.childElementCount > 100) list.lastElementChild?.remove();
  };
}
