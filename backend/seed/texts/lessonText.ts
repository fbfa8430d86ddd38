/** What a lesson says: written as plain text, so that it reads like a text and not like code. */
export type LessonText = {
  /** Its name within the area; a number unless the heading gives one before "|". */
  name: string;
  title: string;
  headline: string;
  poll?: { question: string; options: string[] };
  takeaways: string[];
};

/**
 * A lesson begins with "# Title" or "# name | Title". Its headline follows; "? " brings the poll's question and
 * options, "- " a takeaway.
 */
export function lessonTexts(text: string): LessonText[] {
  return text
    .split(/^# /m)
    .slice(1)
    .map((block, index) => {
      const lines = block.trim().split('\n');
      const heading = lines[0].split(' | ');
      const [question, ...options] =
        lines
          .find((line) => line.startsWith('? '))
          ?.slice(2)
          .split(' | ') ?? [];
      return {
        name: heading.length > 1 ? heading[0] : String(index + 1),
        title: heading.at(-1) as string,
        headline: lines[1],
        poll: question ? { question, options } : undefined,
        takeaways: lines.filter((line) => line.startsWith('- ')).map((line) => line.slice(2)),
      };
    });
}
