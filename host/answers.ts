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
  spotSeconds: 4,
  review: false,
  online: 'plain',
  consent: false,
};

/**
 * The choices of this browser tab. The address can make them too, before the first page asks:
 * `/?open=PawHaven&video=refused&videoSeconds=0.1`.
 */
export function loadAnswers(): Answers {
  const answers: Answers = { ...PLAYER, ...JSON.parse(sessionStorage.getItem('answers') ?? '{}') };
  const address = new URLSearchParams(location.search);
  for (const [name, value] of Object.entries(answers)) {
    const text = address.get(name);
    if (text === null) continue;
    const wanted = typeof value === 'string' ? text : JSON.parse(text);
    Object.assign(answers, { [name]: wanted });
  }
  return answers;
}

export function keepAnswers(answers: Answers): void {
  sessionStorage.setItem('answers', JSON.stringify(answers));
}
