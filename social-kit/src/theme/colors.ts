/** Cut short or misspelt colours are drawn as nothing at all, so that they are noticed and still harmless. */
export const validateConfigColor = (value?: string) =>
  /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.test(value ?? '') ? (value as string) : '#00000000';

function channelsOf(color: string) {
  const digits = /^#([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(color)?.[1];
  if (!digits) return undefined;
  const pairs = digits.length === 3 ? [...digits].map((digit) => digit + digit) : digits.match(/../g);
  return pairs?.map((pair) => parseInt(pair, 16) / 255);
}

/** Adds to the lightness (0 to 1) and keeps hue and saturation. Gives "" for what is no colour. */
export function lighten(color: string, amount: number) {
  const channels = channelsOf(color);
  if (!channels) return '';
  const [red, green, blue] = channels;
  const most = Math.max(...channels);
  const least = Math.min(...channels);
  const range = most - least;
  const lightness = (most + least) / 2;
  const saturation = range ? range / (1 - Math.abs(2 * lightness - 1)) : 0;
  const turns = {
    [blue]: 4 + (red - green) / range,
    [green]: 2 + (blue - red) / range,
    [red]: (green - blue) / range,
  };
  const hue = range ? turns[most] : 0;

  const lighter = Math.min(lightness + amount, 1);
  const spread = saturation * Math.min(lighter, 1 - lighter);
  const channel = (offset: number) => {
    const place = (offset + hue * 2 + 24) % 12;
    const value = lighter - spread * Math.max(-1, Math.min(place - 3, 9 - place, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}
