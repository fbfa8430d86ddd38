/** Icons of the profile, settings, activity, journal and download screens. */
import { Circle, Path } from 'react-native-svg';

import { Drawing, lineIcon, round, type IconProps } from './Drawing';

/**
 * A full circle of radius 9 around 12, 12, made of two half arcs because one arc can't end where
 * it starts. It ends in `Z`, so other icons can append their own marks directly, as long as these
 * begin with an absolute `M`.
 */
const ring = 'M21 12a9 9 0 1 1-18 0 9 9 0 0 1 18 0Z';

export const BellIcon = lineIcon(
  'M18 9.5a6 6 0 0 0-12 0c0 5.5-2 7-2.5 7.5h17c-.5-.5-2.5-2-2.5-7.5M10 20.2a2.2 2.2 0 0 0 4 0',
  23,
  1.8,
);
export const CheckIcon = lineIcon('M5 12.5l4.7 4.7L19 7.5', 15, 2.4);
export const ChevronDownIcon = lineIcon('M6 9.5l6 6 6-6', 18, 2);
export const ClearIcon = lineIcon('M6 6l12 12M18 6 6 18', 16, 2.2, { strokeLinecap: 'round' });
/**
 * The hands start at the ring's centre, 12, 12. The ring has the same radius as in the `ClockIcon`
 * of LineIcons, but the defaults for size and line width differ.
 */
export const ClockIcon = lineIcon(`${ring}M12 7v5.2l3.5 2`, 14, 2);
export const DeleteAccountIcon = lineIcon('M7 7l10 10M17 7 7 17', 23, 1.8);
export const DownloadDoneIcon = lineIcon(`${ring}M7.8 12.3l3 3 5.5-6`, 20, 2.2);
export const DownloadIcon = lineIcon('M12 4v11M7 10.5l5 5 5-5M5 20h14', 20, 1.8);
export const EditAccountIcon = lineIcon(
  'M13.5 7.5a4 4 0 1 1-8 0 4 4 0 0 1 8 0ZM2.5 20c0-3.9 3-6.5 7-6.5.9 0 1.7.1 2.5.4M13.5 20.5l.6-2.8 5-5a1.55 1.55 0 0 1 2.2 2.2l-5 5Z',
  23,
  1.8,
);
export const EditNoteIcon = lineIcon(
  'M4 20l1-4.2L16.5 4.3a2.26 2.26 0 0 1 3.2 3.2L8.2 19ZM14.5 6.3l3.2 3.2',
  20,
  1.8,
);
export const GearIcon = lineIcon(
  'M15 12a3 3 0 1 1-6 0 3 3 0 0 1 6 0ZM10.3 3.5h3.4l.5 2.5 1.9 1.1 2.4-.8 1.7 2.9-1.9 1.7v2.2l1.9 1.7-1.7 2.9-2.4-.8-1.9 1.1-.5 2.5h-3.4l-.5-2.5-1.9-1.1-2.4.8-1.7-2.9 1.9-1.7v-2.2L3.8 9.2l1.7-2.9 2.4.8L9.8 6Z',
  21,
  1.7,
);
export const LogoutIcon = lineIcon(
  'M14.5 4H6a1.5 1.5 0 0 0-1.5 1.5v13A1.5 1.5 0 0 0 6 20h8.5M10 12h10.5M17 8.5l3.5 3.5-3.5 3.5',
  23,
  1.8,
);
export const MissionMinutesIcon = lineIcon(
  'M20 13a8 8 0 1 1-16 0 8 8 0 0 1 16 0ZM12 8.5V13l3 1.8M5.5 3 3 5.2M18.5 3 21 5.2',
  22,
  1.8,
);
export const MissionSessionsIcon = lineIcon(
  'M4 15v-2.5a8 8 0 0 1 16 0V15M4.6 14h.8A1.6 1.6 0 0 1 7 15.6v3.8A1.6 1.6 0 0 1 5.4 21h-.8A1.6 1.6 0 0 1 3 19.4v-3.8A1.6 1.6 0 0 1 4.6 14ZM18.6 14h.8a1.6 1.6 0 0 1 1.6 1.6v3.8a1.6 1.6 0 0 1-1.6 1.6h-.8a1.6 1.6 0 0 1-1.6-1.6v-3.8a1.6 1.6 0 0 1 1.6-1.6Z',
  22,
  1.8,
);
/**
 * Two arcs of the same radius, 8.5, join the same two points. The first takes the short way and
 * forms the hollow, the second takes the long way round; the large-arc flag, 0 and then 1, makes
 * the difference.
 */
export const MoonIcon = lineIcon('M20 14.5A8.5 8.5 0 0 1 9.5 4a8.5 8.5 0 1 0 10.5 10.5Z', 16, 2);
/**
 * The last piece, a line only 0.1 long, is the dot of the "i". It shows as a dot through the width
 * and the round ends of the stroke, not through its length.
 */
export const PrivacyIcon = lineIcon(
  'M12 3l7.5 2.8v5.4c0 4.7-3 8-7.5 9.8-4.5-1.8-7.5-5.1-7.5-9.8V5.8ZM12 11.5v4M12 8.2v.1',
  23,
  1.8,
);
export const SessionIcon = lineIcon(
  'M4 14.5V12a8 8 0 0 1 16 0v2.5M4.8 14h.6A1.8 1.8 0 0 1 7.2 15.8v2.8a1.8 1.8 0 0 1-1.8 1.8h-.6A1.8 1.8 0 0 1 3 18.6v-2.8A1.8 1.8 0 0 1 4.8 14ZM18.6 14h.6a1.8 1.8 0 0 1 1.8 1.8v2.8a1.8 1.8 0 0 1-1.8 1.8h-.6a1.8 1.8 0 0 1-1.8-1.8v-2.8a1.8 1.8 0 0 1 1.8-1.8Z',
  20,
  1.8,
);
/**
 * The eight rays are separate strokes around a disc of radius 4.5, so one can be moved without
 * touching the others.
 */
export const SunIcon = lineIcon(
  'M16.5 12a4.5 4.5 0 1 1-9 0 4.5 4.5 0 0 1 9 0ZM12 2v1.5M12 20.5V22M2 12h1.5M20.5 12H22M4.9 4.9 6 6M18 18l1.1 1.1M4.9 19.1 6 18M18 6l1.1-1.1',
  16,
  2,
);
export const TermsIcon = lineIcon(
  'M7.2 4.5h9.6A2.2 2.2 0 0 1 19 6.7v12.6a2.2 2.2 0 0 1-2.2 2.2H7.2A2.2 2.2 0 0 1 5 19.3V6.7a2.2 2.2 0 0 1 2.2-2.2ZM9.5 2.5h5v3.5h-5ZM8.8 13.5l2.3 2.3 4.2-4.6',
  23,
  1.8,
);
export const TrashIcon = lineIcon(
  'M4.5 6.8h15M9.2 6.8V4.3h5.6v2.5M6.3 6.8l.9 12.4a1.2 1.2 0 0 0 1.2 1.1h7.2a1.2 1.2 0 0 0 1.2-1.1l.9-12.4',
  20,
  1.9,
);
export const UserIcon = lineIcon(
  'M15.8 8a3.8 3.8 0 1 1-7.6 0 3.8 3.8 0 0 1 7.6 0ZM4.8 20c.6-3.7 3.5-5.8 7.2-5.8s6.6 2.1 7.2 5.8',
  21,
  1.9,
);

/**
 * Both chevrons are made once, outside `NavChevronIcon`. Made during a render, they would be a new
 * component type each time, and React would mount the icon afresh. They mirror each other around
 * 12: this one runs from 14.5 to 8.5, the other from 9.5 to 15.5.
 */
const previous = lineIcon('M14.5 6l-6 6 6 6', 16, 2.2);
const next = lineIcon('M9.5 6l6 6-6 6', 16, 2.2);

/** `dir` below 0 points left, anything else right. */
export function NavChevronIcon({ dir = -1, ...rest }: IconProps & { dir?: number }) {
  // Without `dir` the default of -1 gives the left one, while 0 already gives the right one. The
  // capital letter matters: JSX takes a lower-case tag for a built-in element, not for a variable.
  const Chevron = dir < 0 ? previous : next;
  // `dir` has been taken out of `rest`, so the icon receives only the drawing props.
  return <Chevron {...rest} />;
}

export function FaqIcon({ size = 23, color = 'currentColor' }: IconProps) {
  // The dot under the question mark is filled and has its stroke turned off. With the 1.8 wide
  // stroke of the drawing its radius would grow from 0.6 to 1.5.
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.8} {...round}>
      <Path d={`${ring}M9.6 9.5a2.5 2.5 0 1 1 3.6 2.2c-.8.4-1.2.9-1.2 1.8v.3`} />
      <Circle cx={12} cy={16.7} r={0.6} fill={color} stroke="none" />
    </Drawing>
  );
}

export function HelpIcon({ size = 23, color = 'currentColor' }: IconProps) {
  // The counterpart of `FaqIcon` with an "i" in the ring: the dot sits at 8 and the stem runs from
  // 11.2 to 16.2. Keep the dot's `stroke="none"` for the same reason as there.
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.8} {...round}>
      <Path d={`${ring}M12 11.2v5`} />
      <Circle cx={12} cy={8} r={0.6} fill={color} stroke="none" />
    </Drawing>
  );
}

export function HealthIcon({ size = 28, color = '#fff' }: IconProps) {
  // The pulse line is only stroked and comes back to the height it began at: 16, up to 11.5, down
  // to 19.5, up to 13.5, then 16 again. The small heart above it is only filled, so it turns off
  // the stroke meant for the line.
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.8} {...round}>
      <Path d="M2.5 16h4.5l2-4.5 3.5 8 2.5-6 1 2.5h5.5" />
      <Path
        d="M12 9 9 6.1a1.9 1.9 0 0 1 2.7-2.7l.3.3.3-.3A1.9 1.9 0 0 1 15 6.1Z"
        fill={color}
        stroke="none"
      />
    </Drawing>
  );
}

export function QuoteIcon({ size = 15, color = 'currentColor' }: IconProps) {
  // Both marks are filled shapes without a stroke. The second repeats the first 10.5 further
  // right, so a change to one has to be made in the other.
  return (
    <Drawing size={size}>
      <Path
        d="M10 6v2.2c-1.8.5-2.7 1.6-2.8 3.3H10V18H3.5v-5.8C3.5 8.5 5.7 6.4 10 6ZM20.5 6v2.2c-1.8.5-2.7 1.6-2.8 3.3h2.8V18H14v-5.8c0-3.7 2.2-5.8 6.5-6.2Z"
        fill={color}
      />
    </Drawing>
  );
}

export function SystemThemeIcon({ size = 16, color = 'currentColor' }: IconProps) {
  // The second path fills the right half: its arc runs clockwise from 12, 3 down to 12, 21, and
  // `Z` closes it along the vertical middle.
  return (
    <Drawing size={size} stroke={color} strokeWidth={2}>
      <Path d={ring} />
      <Path d="M12 3a9 9 0 0 1 0 18Z" fill={color} />
    </Drawing>
  );
}

export function WifiIcon({ size = 20, color = 'currentColor' }: IconProps) {
  // Both arcs and the dot are centred on 12: the outer arc spans 3.5 to 20.5, the inner one 7 to
  // 17.
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.9} {...round}>
      <Path d="M3.5 10a12.4 12.4 0 0 1 17 0M7 13.9a7.4 7.4 0 0 1 10 0" />
      <Circle cx={12} cy={18} r={1.4} fill={color} stroke="none" />
    </Drawing>
  );
}
