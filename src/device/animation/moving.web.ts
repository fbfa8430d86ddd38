/** The browser sees to it by one rule for all that moves, in `public/index.html`. */
export const moving = <const T extends object>(style: T) => style;
