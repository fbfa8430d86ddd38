/*
 * Wraps ProjectTextInput so that a single number both limits the text and is announced in the
 * placeholder.
 */
import type { ComponentProps } from 'react';

import { ProjectTextInput } from '@/components/form/ProjectTextInput';

/**
 * maxLength can't be passed in, as it would compete with maxTextLength.
 */
type Props = Omit<ComponentProps<typeof ProjectTextInput>, 'maxLength'> & { maxTextLength?: number | null };

/** A field that says how long its text may be. */
export function FormTextInput({ maxTextLength, placeholder = '', ...input }: Props) {
  // With 100 and the placeholder 'Name' the field reads 'Name (max 100 characters)'. Null or
  // undefined adds nothing.
  const limit = maxTextLength ? ` (max ${maxTextLength} characters)` : '';
  return (
    <ProjectTextInput
      {...input}
      placeholder={placeholder + limit}
      maxLength={maxTextLength ?? undefined}
      paddingLeft={16}
    />
  );
}
