/** Readers for `ProjectStorage.getObject`: the typed value of a stored text, or nothing when it holds none. */
export const processBoolean = (text: string) => text === 'true';

export const processInteger = (text: string) => parseInt(text, 10) || undefined;

export const processFloat = (text: string) => parseFloat(text) || undefined;

/** Fails for a text that is not JSON. */
export function processArrayOfStrings(text: string): string[] {
  const value: unknown = text ? JSON.parse(text) : [];
  return Array.isArray(value) && value.every((item) => typeof item === 'string') ? value : [];
}

const numbersOf = (text: string, read: (item: string) => number | undefined) =>
  processArrayOfStrings(text)
    .map(read)
    .filter((item) => item !== undefined);

export const processArrayOfIntegers = (text: string) => numbersOf(text, processInteger);

export const processArrayOfFloats = (text: string) => numbersOf(text, processFloat);
