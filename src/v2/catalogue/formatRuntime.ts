/** How long a lesson or a course runs: "0:45", "2m", "1h 2m". */
export function formatRuntime(seconds: number) {
  if (seconds < 60) {
    const rest = Math.round(seconds);
    return rest < 60 ? `0:${String(rest).padStart(2, '0')}` : '1m';
  }
  const minutes = Math.round(seconds / 60);
  return minutes < 60 ? `${minutes}m` : `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}
