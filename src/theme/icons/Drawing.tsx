import type { ReactNode } from 'react';
import Svg, { Path as Lines, type SvgProps } from 'react-native-svg';

export type IconProps = { size?: number; color?: string };

type Props = SvgProps & { size: number; children: ReactNode };

/** The frame of every icon: a square on 24 units, without a fill of its own. */
export function Drawing({ size, children, ...rest }: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" {...rest}>
      {children}
    </Svg>
  );
}

export const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Most icons are one path of lines. */
export function lineIcon(path: string, defaultSize: number, strokeWidth: number, ends: SvgProps = round) {
  return function LineIcon({ size = defaultSize, color = 'currentColor' }: IconProps) {
    return (
      <Drawing size={size} stroke={color} strokeWidth={strokeWidth} {...ends}>
        <Lines d={path} />
      </Drawing>
    );
  };
}
