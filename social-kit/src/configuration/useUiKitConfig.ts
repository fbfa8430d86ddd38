import { useConfig } from './ConfigProvider';

export type ConfigAddress = { page?: string; component?: string; element?: string };

/** Single settings of a piece, in the order of `keys`: `const [label] = useUiKitConfig({ …, keys: ['text'] })`. */
export function useUiKitConfig({ keys, ...address }: ConfigAddress & { keys: readonly string[] }) {
  const entry = useConfig().getUiKitConfig(address);
  return keys.map((key) => entry?.[key] as string | undefined);
}
