/** Two sounds never play at once: when one begins, all others are paused. */
type Sound = { pause: () => void };

const sounds = new Set<Sound>();

export const pauseSounds = () => [...sounds].forEach((sound) => sound.pause());

/** Players, videos and previews register while they exist. A muted video does not begin. */
export function registerSound(pause: () => void) {
  const sound = { pause };
  sounds.add(sound);
  return {
    /** Call it just before, or as soon as, sound is heard. */
    begin: () => {
      for (const other of [...sounds]) if (other !== sound) other.pause();
    },
    release: () => {
      sounds.delete(sound);
    },
  };
}
