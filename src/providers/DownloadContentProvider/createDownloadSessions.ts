const randomText = () => Math.random().toString(36).slice(2, 15);

export const generateDownloadSessionId = () => randomText() + randomText();

/** Ids that join the analytics events of one download. */
export function createDownloadSessions() {
  const sessions = new Map<string, string>();

  /** `end` closes the download: the next call begins another. */
  return function getDownloadSessionId(lessonId: string, end?: boolean) {
    const known = sessions.get(lessonId);
    if (known && end) sessions.delete(lessonId);
    const id = known ?? generateDownloadSessionId();
    if (!known) sessions.set(lessonId, id);
    return id;
  };
}
