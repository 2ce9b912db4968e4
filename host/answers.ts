/** What the phone answers to pages. Tests and the side panel write it, the phone reads it at every request. */
export interface Answers {
  /** How the next rewarded video goes. */
  video: 'watched' | 'refused' | 'none' | 'silent';
  /** How long a rewarded video plays. */
  videoSeconds: number;
  /** The host's review switch. */
  review: boolean;
  online: 'plain' | 'strengthened' | 'missing';
  consent: boolean;
}

export const answers: Answers = {
  video: 'watched',
  videoSeconds: 5,
  review: false,
  online: 'plain',
  consent: false,
};
