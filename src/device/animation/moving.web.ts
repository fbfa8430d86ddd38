// The browser sees to less motion by one rule for all that moves, in `public/index.html`.
export const askForLessMotion = async () => {};
export const moving = <const T extends object>(style: T) => style;
