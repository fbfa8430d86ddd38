/* Texts are taken as typed: blanks count. */

const EMAIL = /^[A-Za-z0-9`.!#$%&'*+/=?^_{|}~-]+@[A-Za-z0-9-]+(\.[A-Za-z0-9-]+)*$/;

export const isEmail = (text: string) => EMAIL.test(text);
export const isPassword = (text: string) => text.length >= 8;
export const isFirstName = (text: string) => text.length >= 2;
export const isLastName = isFirstName;
