/** Players quote addresses in their messages, and a media address carries its own signature. */
export function withoutAddresses(message: string) {
  return message.replace(/\b([a-z][a-z\d+.-]*:\/\/[^\s?#"'<>)]*)[?#][^\s"'<>)]*/gi, '$1');
}
