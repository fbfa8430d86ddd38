/** Names for single drawings of `svgIcons`. Another one is another line. */
import type { StyleProp, ViewStyle } from 'react-native';

import { KitIcon } from './KitIcon';
import type { IconName } from './svgIcons';

/**
 * `name` is left out, so typed callers can't replace the drawing through the spread below.
 */
type Props = { color?: string; width?: number; height?: number; style?: StyleProp<ViewStyle> };

/**
 * Binds one name to a component. It has to be called at module level, as below: a call during a
 * render would make a new component type each time, and React would mount the drawing afresh.
 */
const icon = (name: IconName) =>
  function Icon(props: Props) {
    return <KitIcon name={name} {...props} />;
  };

/**
 * The argument must be a key of `svgIcons`, which often differs from the export's name; a key
 * renamed there fails to compile here.
 */
export const ArrowBackIcon = icon('arrowBack');
export const ArrowOutlinedIcon = icon('arrowOutlined');
export const BlockOrUnblockIcon = icon('blockOrUnblock');
export const CircleCloseIcon = icon('circleCloseIcon');
export const CloseIcon = icon('closeIcon');
export const CommentIcon = icon('commentXml');
export const EditIcon = icon('editIcon');
export const LikeIcon = icon('likeXml');
/** The member's like, in a ring of `color`. */
export const LikeReactionIcon = icon('likeReaction');
export const PhotoIcon = icon('photo');
export const PlayIcon = icon('playBtn');
export const PlusIcon = icon('plusIcon');
export const PostIcon = icon('postIcon');
export const PrimaryDot = icon('primaryDot');
export const ReportIcon = icon('reportOutLine');
export const SearchIcon = icon('searchIcon');
export const ThreeDotsIcon = icon('threeDots');
export const UnfollowIcon = icon('unfollow');
export const VideoIcon = icon('video');
