import { useSystemBack } from '@/device/back';
import { Modal } from '@/device/modal/Modal';
import type { UserSummary } from '../elements/UserItem';
import { MemberPicker } from './MemberPicker';

type Props = {
  visible?: boolean;
  onClose: () => void;
  onSelect: (users: UserSummary[]) => void;
  /** Who is chosen at the start. */
  initUserList?: readonly UserSummary[];
  /** Who isn't offered. */
  excludeUserList?: readonly UserSummary[];
};

/** Chooses people for a community. Every opening starts with `initUserList`. */
export function AddMembersModal({ visible = false, onClose, ...picker }: Props) {
  useSystemBack(onClose, visible);
  return (
    <Modal visible={visible} animationType="slide" onRequestClose={onClose} aria-label="Select Member">
      <MemberPicker onClose={onClose} {...picker} />
    </Modal>
  );
}
