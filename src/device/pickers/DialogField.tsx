import { use, type ComponentProps, type CSSProperties } from 'react';

import { DialogScheme } from '@/device/dialogs/DialogScheme';

const look: CSSProperties = {
  alignSelf: 'center',
  marginTop: 12,
  padding: '12px 16px',
  border: '1px solid #8A97AD66',
  borderRadius: 12,
  backgroundColor: 'transparent',
  font: '600 20px system-ui, sans-serif',
};

/** The browser's own field for a day or a time, in the colours of the dialog around it. */
export function DialogField(input: ComponentProps<'input'>) {
  const colorScheme = use(DialogScheme);
  const color = colorScheme === 'dark' ? '#FFFFFF' : '#0E1A2B';
  return <input {...input} style={{ ...look, colorScheme, color }} />;
}
