/*
 * Takes pictures and videos from the camera or the library into a post and starts their uploads.
 * Items enter the form before they upload, so the post holds them while they are still on their
 * way. The last swipe and the keyboard decide which of two bars is drawn.
 */
import { useState } from 'react';
import { PanResponder, View } from 'react-native';

import { upload, type ComposerMediaItem } from '../data/uploads';
import { useKeyboardStatus } from '../elements/useKeyboardStatus';
import { askForKind, attachMedia } from './attachMedia';
import { RozadDetailedMediaAttachmentComponent } from './RozadDetailedMediaAttachmentComponent';
import { RozadMediaAttachmentComponent } from './RozadMediaAttachmentComponent';
import type { PostForm } from './usePostForm';

/** A movement by less than this is a press. */
const SWIPE = 8;

type Kind = ComposerMediaItem['kind'];

/** Adds pictures or videos to a post. A swipe downwards or the keyboard make it small, one upwards large again. */
export function AttachmentBar({ form: { media, readMedia, add, remove } }: { form: PostForm }) {
  const { isKeyboardShowing } = useKeyboardStatus();
  const [isExpanded, setExpanded] = useState(true);
  const [swipe] = useState(() =>
    PanResponder.create({
      // A touch is claimed only beyond the limit, which leaves presses to the buttons inside: 8 up
      // or down is still a press, 9 is a swipe.
      onMoveShouldSetPanResponder: (_, { dy }) => Math.abs(dy) > SWIPE,
      onPanResponderMove: (_, { dy }) => setExpanded(dy < 0),
    }),
  );
  // Setting state while rendering makes React render again at once, and the check of isExpanded
  // ends the repetition. The bar stays small after the keyboard has gone, until a swipe upwards.
  if (isKeyboardShowing && isExpanded) setExpanded(false);

  // The first item sets the kind for the camera: with a video in the post it films without asking,
  // with nothing there it asks first.
  const chosen = media[0]?.kind;
  async function attach(kind: Kind, from: 'camera' | 'library') {
    const items = await attachMedia({ kind, from }, readMedia);
    if (!items.length) return;
    add(items);
    // The uploads run side by side and nothing waits for them. An item whose upload gives no
    // result leaves the form again.
    items.forEach(async (item) => {
      if (!(await upload(item))) remove(item);
    });
  }
  const takeOne = (kind: Kind) => void attach(kind, 'camera');

  const Bar =
    isExpanded && !isKeyboardShowing ? RozadDetailedMediaAttachmentComponent : RozadMediaAttachmentComponent;
  return (
    <View {...swipe.panHandlers}>
      <Bar
        chosenMediaType={chosen}
        onPressCamera={() => (chosen ? takeOne(chosen) : askForKind(takeOne))}
        onPressImage={() => void attach('image', 'library')}
        onPressVideo={() => void attach('video', 'library')}
      />
    </View>
  );
}
