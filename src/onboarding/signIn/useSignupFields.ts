import { use, useEffect, useState } from 'react';

import { ToastContext } from '@/contexts/ToastContext';
import { pageTexts } from '@/device/pageTexts';
import { isEmail, isFirstName, isLastName, isPassword } from './validators';

const rules = {
  firstName: { isValid: isFirstName, wanted: 'valid first name' },
  lastName: { isValid: isLastName, wanted: 'valid last name' },
  email: { isValid: isEmail, wanted: 'valid email address' },
  password: { isValid: isPassword, wanted: 'password that is at least 8 characters long' },
};
type Name = keyof typeof rules;

/**
 * What a new member tells of themselves. A field that was refused stays marked until it changes. With the name of its
 * `form`, all fields but the password are there again after a reload, and are forgotten when the person leaves the
 * form.
 */
export function useSignupFields<Field extends Name>(before: Record<Field, string>, form?: string) {
  const { showToast } = use(ToastContext);
  const [first] = useState(() => ({ ...before, ...(form && pageTexts.read(form)) }));
  const [typed, setTyped] = useState(first);
  useEffect(() => () => (form ? pageTexts.forget(form) : undefined), [form]);
  const [refused, setRefused] = useState<Field>();
  const names = Object.keys(before) as Field[];

  function refuse(field: Field, text: string) {
    setRefused(field);
    showToast(text);
  }

  return {
    typed,
    isFilled: names.every((name) => typed[name]),
    setRefused,
    /** False, and a message, when a field is empty or invalid. */
    check() {
      const empty = names.find((name) => !typed[name]);
      const invalid = names.find((name) => !rules[name].isValid(typed[name]));
      if (empty) refuse(empty, 'Please fill in signup fields and try again.');
      else if (invalid) refuse(invalid, `Please enter a ${rules[invalid].wanted} and try again.`);
      return !invalid;
    },
    field: (name: Field) => ({
      isInvalid: name === refused,
      defaultValue: first[name],
      setValue(value: string) {
        setTyped((earlier) => ({ ...earlier, [name]: value }));
        if (form && name !== 'password') pageTexts.keep(form, { ...pageTexts.read(form), [name]: value });
        if (name === refused) setRefused(undefined);
      },
    }),
  };
}
