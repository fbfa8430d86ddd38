export type OlderFace = `PlusJakartaSans-${
  | 'Regular'
  | 'Bold'
  | 'BoldItalic'
  | 'ExtraBold'
  | 'ExtraBoldItalic'
  | 'ExtraLight'
  | 'ExtraLightItalic'
  | 'Italic'
  | 'Light'
  | 'LightItalic'
  | 'Medium'
  | 'MediumItalic'}`;

/** Role names of the redesigned interface. The faces behind them are free ones (Figtree). */
export type RedesignedFace =
  `EuclidCircularB-${'Light' | 'Regular' | 'Medium' | 'Semibold' | 'Bold'}` | 'QuinoaRound-UltraBold';

export type FontSet = 'older' | 'redesigned';

/** Registers a set of faces under their names. Fails when a file can't be read. */
export type RegisterFonts = (set: FontSet) => Promise<void>;

/** Fetches the faces that the first screen of a set is written in: once they are here it is laid out only once. */
export type FetchFirstFaces = (set: FontSet) => Promise<void>;

/** What a style's `fontFamily` takes: the face, and in the browser what stands in while it is on its way. */
export type FontFamily = (face: OlderFace | RedesignedFace) => string;

/** For texts of emoji alone. Undefined: the system has them. */
export type EmojiFamily = string | undefined;
