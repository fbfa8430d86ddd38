/** Both interfaces say it, each in its own look. */
export const NETWORK_UNAVAILABLE = {
  title: 'Network is unavailable',
  text: "We couldn't connect you to the Network right now. Please check your connection and try again.",
} as const;
