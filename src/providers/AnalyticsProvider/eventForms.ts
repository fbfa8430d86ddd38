import type { AnalyticsEvent } from '@/contexts/AnalyticsContext';

/**
 * How an event's properties are written. Outside services take texts, so numbers and flags become such. A property
 * is filled from the input of the same name in camel case: `content_group_id` from `contentGroupId`.
 */
type Form<Input, Needed extends boolean, From extends string = ''> = {
  write: (value: never, inputs: never) => unknown;
  from?: From;
  /** `input` and `needed` never hold a value. They only carry the types of what a builder takes. */
  input?: Input;
  needed?: Needed;
};
type AnyForm = Form<unknown, boolean, string>;
type Forms = Record<string, AnyForm>;

type Camel<K extends string> = K extends `${infer Head}_${infer Rest}`
  ? `${Head}${Capitalize<Camel<Rest>>}`
  : K;
type NameOf<K, F> =
  F extends Form<unknown, boolean, infer From> ? (From extends '' ? Camel<K & string> : From) : never;
type InputOf<F> = F extends Form<infer Input, boolean, string> ? Input : never;
type IsNeeded<F> = F extends Form<unknown, infer Needed, string> ? Needed : never;
type Inputs<T extends Forms> = {
  [K in keyof T as IsNeeded<T[K]> extends true ? NameOf<K, T[K]> : never]: InputOf<T[K]>;
} & { [K in keyof T as IsNeeded<T[K]> extends true ? never : NameOf<K, T[K]>]?: InputOf<T[K]> };

export const getProgressPercentageForEvents = (progress: number, total: number) =>
  total > 0 && progress <= total ? Math.floor((progress / total) * 100) : 0;

/** Whole seconds of a date or of milliseconds. */
export const getSecondsFromMillisForEvents = (time: number | Date) => Math.floor(Number(time) / 1000);

const isFilled = (value: unknown) => !!(value as { length?: number } | undefined)?.length;

export const flagText = (value: unknown) => (value ? 'true' : 'false');
export const listText = (value?: readonly unknown[] | null) => (value ?? []).join(', ');
export const secondsText = (value: number | Date) => String(getSecondsFromMillisForEvents(value));
export const filled = <T>(value: T) => (isFilled(value) ? value : undefined);

/** The value as it was given. */
export const given: Form<unknown, true> = { write: (value: unknown) => value };
/** Left out when it is no filled text or list. */
export const optional: Form<unknown, false> = { write: filled };
export const number: Form<number, true> = { write: (value: number) => String(value) };
export const flag: Form<unknown, false> = { write: flagText };
export const flagIfGiven: Form<boolean, false> = {
  write: (value?: boolean) => (value === undefined ? undefined : flagText(value)),
};
export const list: Form<readonly unknown[] | null | undefined, false> = { write: listText };
export const seconds: Form<number | Date, true> = { write: secondsText };
export const rounded: Form<number, false> = {
  write: (value?: number) => (value === undefined ? undefined : String(Math.round(value))),
};
export const orElse = (fallback: string): Form<string | null, false> => ({
  write: (value?: string | null) => value || fallback,
});

/** For a property that needs a form of its own. */
export const written = <Input>(write: (value?: Input) => unknown): Form<Input, false> => ({ write });

/** The share of `progress` in `progressTotal`, which the event has too. */
export const percentage: Form<never, false> = {
  write: (_: unknown, { progress, progressTotal }: { progress: number; progressTotal: number }) =>
    String(getProgressPercentageForEvents(progress, progressTotal)),
};

export const from = <From extends string, Input, Needed extends boolean>(
  name: From,
  form: Form<Input, Needed>,
): Form<Input, Needed, From> => ({ ...form, from: name }) as Form<Input, Needed, From>;

const inputName = (property: string) =>
  property.replace(/_([a-z0-9])/g, (_, letter: string) => letter.toUpperCase());

/** Leaves out the properties that don't apply. */
export function withoutMissing(event: AnalyticsEvent): AnalyticsEvent {
  return Object.fromEntries(
    Object.entries(event).filter(([, value]) => value !== undefined),
  ) as AnalyticsEvent;
}

/** Makes the builder of one event from the forms of its properties. */
export const event =
  <T extends Forms>(name: string, forms: T, sendToFirebase?: boolean) =>
  (inputs: Inputs<T>): AnalyticsEvent => {
    const values = inputs as Record<string, never>;
    const properties = Object.entries(forms).map(([property, form]) => [
      property,
      form.write(values[form.from || inputName(property)], inputs as never),
    ]);
    return withoutMissing({ name, sendToFirebase, ...Object.fromEntries(properties) });
  };

/** An event that carries nothing but its name. */
export const plainEvent = (name: string, sendToFirebase?: boolean) => (): AnalyticsEvent =>
  withoutMissing({ name, sendToFirebase });
