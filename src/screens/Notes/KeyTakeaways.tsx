import { ScrollView, StyleSheet } from 'react-native';

import { KeyTakeawaysSection } from '@/components/notes/KeyTakeawaysSection';
import type { RootScreenProps } from '@/navigation/routes';
import { CHIN_HEIGHT } from '@/theme/layout';
import { ModalWrapper } from './ModalWrapper';

/** A lesson's takeaways, over the screen that asked for them. */
export default function KeyTakeaways({ navigation, route }: RootScreenProps<'KeyTakeaways'>) {
  return (
    <ModalWrapper onClose={navigation.goBack}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <KeyTakeawaysSection {...route.params} />
      </ScrollView>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: (CHIN_HEIGHT ?? 0) + 24 } });
