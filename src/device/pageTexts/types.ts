/** Texts by field. Never a password. */
type Texts = Record<string, string>;

/** For what is typed before there is a member to keep it for. */
export type PageTexts = {
  read: (form: string) => Texts | undefined;
  keep: (form: string, texts: Texts) => void;
  forget: (form: string) => void;
};
