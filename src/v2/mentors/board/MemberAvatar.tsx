import type { StyleProp, ViewStyle } from 'react-native';

import { memberAvatarUri, type BoardMember } from '@/v2/catalogue/mentorLookups';
import { MentorPicture } from '@/v2/components/MentorPicture';

type Props = { member: BoardMember; style?: StyleProp<ViewStyle> };

/** The picture of a board's mentor, or the initials. */
export const MemberAvatar = ({ member, style }: Props) => (
  <MentorPicture uri={memberAvatarUri(member)} initials={member.mono} style={style} />
);
