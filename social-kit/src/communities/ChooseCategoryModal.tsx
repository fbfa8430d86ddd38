/*
 * Lists the categories on a page of its own and reports the one that is tapped. The caller decides
 * by `visible` when it is open and has to set that to false in `onClose`. One tap both chooses and
 * closes; there is no button to confirm.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CategoryRepository } from 'social-client/CategoryRepository';

import { useSystemBack } from '@/device/back';
import { Modal } from '@/device/modal/Modal';
import { useMany } from '../data/useMany';
import { FormHeader } from '../elements/FormHeader';
import { LiveList } from '../elements/LiveList';
import { CategoryRow } from '../explore/CategoryRow';
import { themed } from '../theme/themed';

type Props = { visible: boolean; onClose: () => void; onSelect: (categoryId: string, name: string) => void };

/** What a community is about: one of the cloud's categories. */
export function ChooseCategoryModal({ visible, onClose, onSelect }: Props) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  // The hook runs at every render, also while the page is closed, but then has no question to ask.
  // Opening it asks for categories in pages of 10.
  const categories = useMany(CategoryRepository.getCategories, visible ? { limit: 10 } : undefined);
  useSystemBack(onClose, visible);
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onClose} aria-label="Select Category">
      <View style={[styles.page, { paddingTop: top }]}>
        <FormHeader title="Select Category" onClose={onClose} />
        <LiveList
          live={categories}
          keyOf={({ categoryId }) => categoryId}
          row={(category) => (
            <CategoryRow
              category={category}
              onPress={({ categoryId, name }) => {
                // The choice is reported before closing, so the caller has it by the time
                // `onClose` runs. Leaving by the header or the system's back calls `onClose` alone
                // and changes nothing.
                onSelect(categoryId, name);
                onClose();
              }}
            />
          )}
          what="categories"
          contentContainerStyle={styles.list}
        />
      </View>
    </Modal>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingVertical: 8 },
}));
