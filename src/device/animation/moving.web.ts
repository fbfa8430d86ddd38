// In the browser one CSS rule in `public/index.html` stops all movement where the member wants less of it.
export const askForLessMotion = async () => {};
export const moving = <const T extends object>(style: T) => style;
