import { use, useState } from 'react';

import { ToastContext } from '@/contexts/ToastContext';
import { isEmail, isFirstName, isLastName, isPassword } from './validators';

const rules = {
  firstName: { isValid: isFirstName, wanted: 'valid first name' },
  lastName: { isValid: isLastName, wanted: 'valid last name' },
  email: { isValid: isEmail, wanted: 'valid email address' },
  password: { isValid: isPassword, wanted: 'password that is at least 8 characters long' },
};
type Name = keyof typeof rules;

/** What a new member tells of themselves. A field that was refused stays marked until it changes. */
export function useSignupFields<Field extends Name>(before: Record<Field, string>) {
  const { showToast } = use(ToastContext);
  const [typed, setTyped] = useState(before);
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
    /** False, and a message, when something is missing: the first thing first. */
    check() {
      const empty = names.find((name) => !typed[name]);
      const invalid = names.find((name) => !rules[name].isValid(typed[name]));
      if (empty) refuse(empty, 'Please fill in signup fields and try again.');
      else if (invalid) refuse(invalid, `Please enter a ${rules[invalid].wanted} and try again.`);
      return !invalid;
    },
    field: (name: Field) => ({
      isInvalid: name === refused,
      setValue(value: string) {
        setTyped((earlier) => ({ ...earlier, [name]: value }));
        if (name === refused) setRefused(undefined);
      },
    }),
  };
}
