/** What the phone answers to pages. The side panel and tests write it, the phone reads it at every request. */
export interface Answers {
  /** How a rewarded video goes: watched to its end, closed early, none there, or never heard of again. */
  video: 'watched' | 'refused' | 'none' | 'silent';
  /** How long a rewarded video plays. */
  videoSeconds: number;
  /** How long an interstitial stays; 0 shows none. */
  spotSeconds: number;
  /** The host's review switch. */
  review: boolean;
  /** The online parameters that a game gets when it starts. */
  online: 'plain' | 'strengthened' | 'missing';
  /** Whether they ask for the player's consent. */
  consent: boolean;
}

const PLAYER: Answers = {
  video: 'watched',
  videoSeconds: 6,
  spotSeconds: 0,
  review: false,
  online: 'plain',
  consent: false,
};

const WORDS: { readonly [Name in keyof Answers]?: readonly Answers[Name][] } = {
  video: ['watched', 'refused', 'none', 'silent'],
  online: ['plain', 'strengthened', 'missing'],
};

/**
 * The choices of this browser tab. The address can make them too, before the first page asks:
 * `/?open=PawHaven&video=refused&videoSeconds=0.1`. `complain` hears of options that there aren't.
 */
export function loadAnswers(complain: (option: string) => void): Answers {
  const answers: Answers = { ...PLAYER, ...JSON.parse(sessionStorage.getItem('answers') ?? '{}') };
  for (const [name, text] of new URLSearchParams(location.search)) {
    if (name === 'open') continue;
    const value = read(name, text);
    if (value === undefined) complain(`${name}=${text}`);
    else Object.assign(answers, { [name]: value });
  }
  return answers;
}

/** The option's value, if it is one that this choice may have. */
function read(name: string, text: string): unknown {
  if (!Object.hasOwn(PLAYER, name)) return undefined;
  const words = WORDS[name as keyof Answers] as readonly unknown[] | undefined;
  if (words) return words.includes(text) ? text : undefined;
  if (typeof PLAYER[name as keyof Answers] === 'boolean') return { true: true, false: false }[text];
  const number = Number(text);
  return text && number >= 0 ? number : undefined;
}

export function keepAnswers(answers: Answers): void {
  sessionStorage.setItem('answers', JSON.stringify(answers));
}
