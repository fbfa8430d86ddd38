import { Keyboard, StyleSheet, View } from 'react-native';

import { HeaderTitle } from '@/components/frame/HeaderTitle';
import { NavigationButton } from '@/components/frame/NavigationButton';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { useNoteDraft } from '@/hooks/useNoteDraft';
import type { RootScreenProps } from '@/navigation/routes';
import { TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { LessonCard } from './LessonCard';
import { ModalWrapper } from './ModalWrapper';
import { NoteText } from './NoteText';
import { withTakeaway } from './withTakeaway';

/** The member's note on a lesson: a screen of its own, or a sheet over the player. */
export default function AddNote({ navigation, route }: RootScreenProps<'AddNote'>) {
  const { content, collection, initialText, isModal, didCloseNoteEditor } = route.params;
  const editor = useNoteDraft(content, {
    collection,
    begin: (text) => withTakeaway(text, initialText),
  });

  function close() {
    Keyboard.dismiss();
    didCloseNoteEditor?.();
    navigation.goBack();
  }

  const body = (
    <KeyboardRoom>
      <NoteText {...editor} />
      <MiniPlayer showControlsOnly />
    </KeyboardRoom>
  );
  if (!isModal)
    return (
      <ProjectScreenContainer title="Note" hasSimpleBack onBack={close}>
        <LessonCard lesson={content} />
        {body}
      </ProjectScreenContainer>
    );
  return (
    <ModalWrapper onClose={close}>
      <View style={styles.header}>
        <HeaderTitle title="Note" />
        <View style={styles.back}>
          <NavigationButton type="back-simple" onPress={close} />
        </View>
      </View>
      {body}
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  header: { height: TOP_NAV_BAR_SIZE, justifyContent: 'center' },
  back: { position: 'absolute', left: 0 },
});
