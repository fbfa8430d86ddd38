/** Texts by field. Never a password. */
type Texts = Record<string, string>;

/** Keeps what a visitor types before they are signed in, when it can't be kept for a member yet. */
export type PageTexts = {
  read: (form: string) => Texts | undefined;
  keep: (form: string, texts: Texts) => void;
  forget: (form: string) => void;
};
