import { mediaAttachment } from '../configuration/names';

type Kind = 'image' | 'video';

export type AttachmentBarProps = {
  onPressCamera: () => void;
  onPressImage: () => void;
  onPressVideo: () => void;
  /** Of what is attached already: a post holds media of one kind. */
  chosenMediaType?: Kind;
};

const sources = [
  { label: 'Camera', icon: 'cameraIcon', press: 'onPressCamera' },
  { label: 'Photo', icon: 'galleryIcon', press: 'onPressImage', kind: mediaAttachment.image },
  { label: 'Video', icon: 'playVideoIcon', press: 'onPressVideo', kind: mediaAttachment.video },
] as const;

/** Where media for a post can come from. */
export const mediaSources = (chosen?: Kind) =>
  sources.filter((source) => !chosen || !('kind' in source) || source.kind === chosen);
