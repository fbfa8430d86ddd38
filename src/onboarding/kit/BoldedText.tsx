import type { ComponentType, PropsWithChildren } from 'react';
import type { TextStyle } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { getTextPartsAndBoldStatus } from './boldRuns';

type Run = ComponentType<PropsWithChildren>;

type Props = {
  /** `<bold>` marks emphasis. */
  text: string;
  NormalTextComponent: Run;
  BoldTextComponent: Run;
  textAlign?: TextStyle['textAlign'];
  /** The text is no heading: it stands below the page's own. */
  isPlain?: boolean;
};

/** One text whose emphasised runs look different. */
export function BoldedText({
  text,
  NormalTextComponent,
  BoldTextComponent,
  textAlign = 'auto',
  isPlain = false,
}: Props) {
  return (
    <BalancedText
      role={isPlain ? undefined : 'heading'}
      aria-level={isPlain ? undefined : 1}
      style={{ textAlign }}
    >
      {getTextPartsAndBoldStatus(text).map((part, index) =>
        part.bold ? (
          <BoldTextComponent key={index}>{part.text}</BoldTextComponent>
        ) : (
          <NormalTextComponent key={index}>{part.text}</NormalTextComponent>
        ),
      )}
    </BalancedText>
  );
}
